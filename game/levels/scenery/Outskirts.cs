namespace Vantrel.Levels;

/// <summary>What is seen beyond a level's edge and never reached: meadows, and a town far off in the haze.</summary>
internal static class Outskirts
{
    private const float k_Meadows = 450f;
    private const int k_Towers = 72;

    /// <summary>The meadows lie at the given height, and leave the level's ground plan free.</summary>
    public static SceneObject Around(Rect plan, float height = 0f)
    {
        var mesh = new MeshBuilder();
        foreach (var meadow in Blocks.Frame(plan.Grown(k_Meadows), plan))
            mesh.AddFace(Material.Painted, Blocks.Flat(meadow, Paint.MownLawn));

        var chance = new Random(1); // the same town every time
        float Between(float least, float most) => float.Lerp(least, most, chance.NextSingle());
        for (var i = 0; i < k_Towers; i++)
        {
            var way = Quaternion.FromAngles(0f, (i + Between(0f, 0.8f)) * 360f / k_Towers, 0f) * Vector3.Forward;
            var size = new Vector3(Between(12f, 26f), Between(20f, 45f) * (i % 5 == 0 ? 2f : 1f), Between(12f, 26f));
            var middle = way * Between(260f, 380f) + new Vector3(plan.Center.X, size.Y / 2f, plan.Center.Y);
            var color = Color.Lerp(Paint.Steel, Paint.Night, Between(0f, 0.6f));
            mesh.Add(Shapes.Box(size, color), Matrix4x4.CreateTranslation(middle));
        }
        return new("Outskirts", Vector3.Up * height,
            components: [new MeshView { Mesh = mesh.Build(), IsFixed = true, CastsShadow = false, TakesShadow = false }]);
    }
}
