/*
 * Checks where the UI layout puts and sizes things: canvas scaling, rows, grids, text fitting, and
 * animations that scale a widget. The layout tests build a canvas, run frames so that the layout
 * happens, and then read the resulting areas; the text test reads its label directly. World areas
 * count y from the bottom, while At counts it down from the top of a canvas 1080 high.
 */
using static Vantrel.Kit.Widgets;

namespace Vantrel.Tests;

public sealed class UiLayoutTests
{
    /// <summary>
    /// The smaller of width / 1920 and height / 1080 is the scale. For 1920 x 1000 that is 0.926,
    /// so the canvas is 1000 / 0.926 = 1080 high and 1920 / 0.926 = 2073.6 wide.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(1024, 768, 1920, 1440)]
    [InlineData(2520, 1080, 2520, 1080)]
    [InlineData(1920, 1000, 2073.6f, 1080)]
    public void TheCanvasIsNeverSmallerThanTheReference(int width, int height, float canvasWidth, float canvasHeight)
    {
        using var world = new TestWorld();
        // The group ends at 1820 + 100 = 1920, the right edge of the reference, so in a layer
        // anchored top right its far corner is the canvas's own.
        world.Add(Canvas("Canvas", [Layer(Anchor.TopRight, [Group("Corner", At(1820, 0, 100, 50))])]));

        Device.SetWindowSize(width, height);
        world.RunFrames();

        var corner = world.Widget("Corner").UiRect.WorldArea;
        Assert.Equal(0f, Vector2.Distance(new(canvasWidth, canvasHeight), corner.Max), 0.01f);
        Assert.Equal(0f, Vector2.Distance(new(100, 50), corner.Size), 0.01f);
    }

    [Fact]
    public void ALayoutThatThrowsOrChangesTheTreeStopsNothingElse()
    {
        using var world = new TestWorld();
        // Hidden at first, so that the Opener switches on a whole canvas while another is being
        // laid out.
        var popup = world.Add(Canvas("Popup", []).Hidden());
        world.Add(Canvas("Canvas",
        [
            Group("Broken", Fill).With(new OwnLayout(_ => throw new InvalidOperationException("No room."))),
            Group("Opener", Fill).With(new OwnLayout(_ => popup.Active = true)),
            Group("Riser", Fill).With(new OwnLayout(self => self.Transform.MakeLastSibling())),
            Group("Plain", Fill),
            Word("Word", "Deal", Lettering.Plain()).Into(out UiRect word),
        ]));

        world.RunFrames();

        Assert.Contains("Canvas/Broken", Assert.Single(world.TakeErrors()));
        // The word stands last, so its width shows that the layout got past the exception, the
        // opened popup and the reordered siblings.
        Assert.True(popup.Active && word.Size.X > 0f);
    }

    [Fact]
    public void AWidgetMovedByItsWorldPositionStaysThere()
    {
        using var world = new TestWorld();
        world.Add(Canvas("Canvas", [Group("Chip", At(0, 0, 100, 100)).Into(out UiRect chip)]));

        chip.Position = new Vector3(300, 200, 0);
        world.RunFrames();

        // The chip hangs from the top left, so its anchored y is 200 - 1080 = -880. Setting the
        // world position must change it too, or the next layout would move the chip back.
        Assert.Equal((new Vector3(300, 200, 0), new Vector2(300, -880)), (chip.Position, chip.AnchoredPosition));
    }

    [Fact]
    public void RowsAndGridsPlaceOnlyActiveChildren()
    {
        using var world = new TestWorld();
        SceneObject[] Three(string name) =>
            [Group("", Centered(100, 40)), Group("", Centered(100, 40)).Hidden(), Group(name, Centered(60, 20))];
        world.Add(Canvas("Canvas",
        [
            Row("Row", At(0, 0, 400, 100), Three("InRow"), gap: 10),
            Group("Grid", At(0, 80, 400, 0).PivotedAt(Anchor.Top),
                Three("InGrid")).With(new UiGrid { Cell = new(50, 30), Gap = new(5, 5) }),
        ]));
        world.RunFrames();

        // The active children take 100 + 10 + 60 = 170 of 400, so the row starts at 115 and its
        // last child at 225. Had the hidden one counted, that child would start at 280.
        Assert.Equal(new Rect(new(225, 1020), new(285, 1040)), world.Widget("InRow").UiRect.WorldArea);
        // The grid's top is at 1080 - 80 = 1000. Its second active child lies one cell and one gap
        // lower, from 965 down to 935.
        Assert.Equal(new Rect(new(0, 935), new(50, 965)), world.Widget("InGrid").UiRect.WorldArea);
        // Two cells of 30 and a gap of 5; the height given to the group was 0, so the grid sets
        // it.
        Assert.Equal(65f, world.Widget("Grid").UiRect.Size.Y);
    }

    /// <summary>
    /// At size 24 the text is 116 wide and fits into 117. A width of 50 would need a size near 10,
    /// but shrinking ends at 20, so the text is cut. Wrapping at 100 breaks at the space, as four
    /// digits are about 69 wide.
    /// </summary>
    [Theory]
    // A digit of this font is 0.572 of its size wide, so "0000 0000" is 145 wide at size 30.
    [InlineData(TextFit.Shrink, 200, 30, 1, false)]
    [InlineData(TextFit.Shrink, 117, 24, 1, false)]
    [InlineData(TextFit.Shrink, 50, 20, 1, true)]
    [InlineData(TextFit.Wrap, 100, 30, 2, false)]
    [InlineData(TextFit.Wrap, 20, 20, 3, true)]
    public void TextWrapsThenShrinksThenIsCut(TextFit fit, float width, float size, int lines, bool isCut)
    {
        var text = Label("Label", "0000 0000", Centered(width, 80), Lettering.Plain(30), fit: fit).Require<UiText>();

        Assert.Equal((size, lines, isCut), (text.Layout.Style.Size, text.Layout.Lines.Count, text.IsCut));
        // Text that is cut must still show something, hence the lower bound.
        Assert.InRange(text.ShownSize.X, 1f, width + 0.5f);
    }

    [Fact]
    public void AnAnimationEndsOnItsLastKeyAndMakesEachCallOnce()
    {
        using var world = new TestWorld();
        List<int> frames = [];
        var pop = new UiAnimation("pop", 0.5f) { Scales = [0f, 2f, 1.5f], Calls = [(0.24f, () => frames.Add(Clock.FrameCount))] };
        world.Add(Canvas("Canvas",
            [Group("Gift", Fill).With(new UiAnimator { Animations = [pop] }).Into(out UiAnimator animator)]));

        animator.Play("pop");
        world.Run(1f);

        // With 60 frames a second, frame 14 comes at 0.233 s and frame 15 at 0.25 s, the first one
        // past 0.24. The world runs for twice the animation's length, so a repeated call would
        // show up here.
        Assert.Equal([15], frames);
        Assert.Equal((1.5f, false), (animator.Transform.LocalScale.X, animator.IsPlaying));
    }

    /// <summary>
    /// Runs the given action as its layout and hands itself over, so that a test can misbehave in
    /// the midst of the layout pass.
    /// </summary>
    private sealed class OwnLayout(Action<Component> arrange) : Component, ILayout
    {
        public void Arrange() => arrange(this);
    }
}
