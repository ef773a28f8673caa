using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>
/// Words on boards, read by somebody who looks along z. A button's name in braces, as in "{Use}", stands for its key.
/// </summary>
internal static class Signs
{
    private const float k_Thickness = 0.06f;
    private const float k_Rim = 0.035f;

    /// <summary>A solid board on two posts, as large as its words need.</summary>
    /// <param name="title">In gold.</param>
    /// <param name="text">Short lines.</param>
    /// <param name="at">On the ground below its middle.</param>
    /// <param name="yaw">The way that its reader looks.</param>
    /// <param name="clearance">The height of its lower edge.</param>
    /// <param name="size">Of the text's letters.</param>
    /// <param name="span">Makes it a gate: the posts stand this far apart, and it hangs from a beam.</param>
    public static SceneObject Board(string title, string text, Vector3 at, float yaw = 0f, float clearance = 1.2f,
        float size = 0.18f, float span = 0f)
    {
        var words = Face(title, text, size, out var face);
        words.Transform.LocalPosition = Vector3.Up * (clearance + face.Y / 2f);

        var post = new Vector3(0.1f, clearance + face.Y, 0.1f);
        var width = MathF.Max(span, face.X + post.X);
        return new(title, at, Vector3.Up * yaw, children:
        [
            Block(Vector3.Left * width / 2f, post, Paint.Night),
            Block(Vector3.Right * width / 2f, post, Paint.Night),
            Block(Vector3.Up * post.Y, new(width + post.X, post.X, post.Z), Paint.Night),
            Block(Vector3.Up * clearance, new(face, k_Thickness - 0.02f), Paint.Gold),
            words,
        ]);
    }

    /// <summary>A board without posts around the given point, for a wall. It is only seen.</summary>
    public static SceneObject Notice(string title, string text, Vector3 at, float yaw = 0f, float size = 0.09f) =>
        new(title, at, Vector3.Up * yaw, children:
            [Face(title, text, size, out var face), Trim(Vector3.Zero, new(face, k_Thickness - 0.02f), Paint.Gold)]);

    /// <summary>A small plate around the given point, for the name of a thing. It moves with its parent.</summary>
    public static SceneObject Plate(string text, Vector3 at, float size = 0.14f, float yaw = 0f)
    {
        var words = Lettered(text, Lettering.Caps(size) with { LetterGap = 0.04f * size }, Paint.Lamp);
        var face = new Vector3(words.Require<WorldText>().Room + new Vector2(size, size / 2f), k_Thickness / 2f);
        words.Transform.LocalPosition /= 2f;
        return new("Plate", at, Vector3.Up * yaw, components: [new MeshView { Mesh = Shapes.Box(face, Paint.Ink) }],
            children: [words]);
    }

    /// <summary>A plate on a thin post, which stands on its parent's height 0.</summary>
    public static SceneObject Stand(string text, Vector3 at, float size = 0.14f, float yaw = 0f)
    {
        var plate = Plate(text, at, size, yaw);
        plate.AddChild(new("Post", new Vector3(0f, -at.Y / 2f, 0.035f),
            components: [new MeshView { Mesh = Shapes.Box(new(0.04f, at.Y, 0.04f), Paint.Night) }]));
        return plate;
    }

    private static SceneObject Face(string title, string text, float size, out Vector2 face)
    {
        var head = Lettered(title, Lettering.Caps(1.9f * size) with { LetterGap = 0.1f * size }, Palette.Gold);
        var body = Lettered(text, Lettering.Strong(size), Paint.Lamp);
        var (top, rest) = (head.Require<WorldText>().Room, body.Require<WorldText>().Room);
        face = new Vector2(MathF.Max(top.X, rest.X) + 2f * size, top.Y + rest.Y + 2f * size);
        head.Transform.LocalPosition += Vector3.Up * (rest.Y + size / 2f) / 2f;
        body.Transform.LocalPosition += Vector3.Down * (top.Y + size / 2f) / 2f;
        return new("Face", children:
            [Trim(Vector3.Zero, new(face - new Vector2(2f * k_Rim), k_Thickness), Paint.Ink), head, body]);
    }

    // Whatever it says later stays within the room of what it says now.
    private static SceneObject Lettered(string text, TextStyle style, Color color)
    {
        var words = new WorldText { Text = KeysInText.Fill(text), Style = style, Color = color };
        words.Room = words.Size;
        var lettered = new SceneObject("Text", Vector3.Back * (k_Thickness / 2f + 0.004f), components: [words]);
        return words.Text == text ? lettered : lettered.With(new KeysInText { m_Text = text });
    }
}
