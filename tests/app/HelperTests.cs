/*
 * Tests small helpers one at a time: scrolling pictures, the black ground, the review page, named
 * global values, JSON arrays and the room row. Components are put into the empty scene that
 * ShellTest has booted, then run for some frames or seconds before their effect is read.
 * GlobalVariables and JsonArrays are called directly and need no frames.
 */
using Vantrel.App;
using Vantrel.Home;

namespace Vantrel.Tests;

/// <summary>What is offered to scenes but used by none.</summary>
public sealed class HelperTests : ShellTest
{
    [Fact]
    public void APictureScrollsByItsWidthEachSecond()
    {
        var picture = new UiImage();
        World.Add(new Scrol { scrollMaterial = picture });

        World.Run(1f);

        Assert.Equal(-1.3f, picture.TextureOffset.X, tolerance: 0.02f);
    }

    [Fact]
    public void TheGroundTurnsBlackAlsoForACameraThatComesLater()
    {
        var camera = new Camera { Background = Color.White };
        // The scale mode joins the scene before the camera does, so it can't rely on finding a
        // camera at its start.
        World.Add(new CanvasScaleMode());
        World.Add(new SceneObject("Camera", components: [camera]) { Tag = Camera.MainTag });

        World.RunFrames();

        Assert.Equal(Color.Black, camera.Background);
    }

    [Theory]
    [InlineData("")]
    [InlineData("https://store.invalid/review", "https://store.invalid/review")]
    public void AReviewOpensItsPageIfThereIsOne(string address, params string[] opened)
    {
        // The first case passes nothing after the address, so params yields an empty array and no
        // page may open.
        AppSettings.Current.ReviewAddress = address;

        // Finish drives the request to its end, so the opened addresses can be read straight
        // afterwards.
        World.Finish(StarRatingManager.Instance.RequestReview());

        Assert.Equal(opened, World.OpenedAddresses);
    }

    [Fact]
    public void ANamedObjectKeepsItsTypeAndAStoredNullIsNotAbsent()
    {
        GlobalVariables.Set("lives", 3);
        GlobalVariables.Set("name", null);

        // The fallback 9 gives way to the stored 3 and is returned for the name that was not set.
        Assert.Equal((3, 9), (GlobalVariables.Get("lives", 9), GlobalVariables.Get("other", 9)));
        // A stored null wins over the fallback, so absence must be decided by the key and not by
        // the value.
        Assert.Null(GlobalVariables.Get("name", "Guest"));
        // The stored int is not converted to text: asking for another type throws.
        Assert.Throws<InvalidCastException>(() => GlobalVariables.Get<string>("lives"));
    }

    [Fact]
    public void AnArrayTravelsAsItems()
    {
        Assert.Equal("""{"Items":[1,2]}""", JsonArrays.ToJson([1, 2]));
        Assert.Equal([1, 2], JsonArrays.FromJson<int>("""{"Items":[1,2]}"""));
    }

    [Theory]
    [InlineData(1, true, "#4.", "Salon", "5K", "2/5", "Join")]
    [InlineData(2, false, "-", "Waiting for connection...", "-", "-/-", "")]
    public void ARoomShowsItsFiguresOnlyWhileConnected(int status, bool isConnected, params string[] texts)
    {
        var row = MultiplayerRoomBar.Build();
        World.Add(Widgets.Canvas("Rooms", [row]));

        row.Require<MultiplayerRoomBar>().setRoomBarInfo("4", "Salon", "5K", "2/5", "Join", status, isConnected);

        // Texts are compared in the order of the hierarchy, so moving a label within the row
        // breaks this test too.
        Assert.Equal(texts, row.GetAllInChildren<UiText>([]).Select(text => text.Text));
    }
}
