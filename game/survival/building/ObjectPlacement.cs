/*
 * Spawns the building itself as its preview, with its colliders off and its own materials set
 * aside. Each frame then looks for ground, tints the preview, and cancels, builds or follows the
 * player's aim. Place takes the cost and turns the preview into the finished building, while
 * Cancel destroys it. Both finish in End, and a null objectToPlace means that nothing is being
 * carried.
 */
namespace Vantrel.Survival;

/// <summary>Carries the preview of a building where the player looks, until he builds it or gives up.</summary>
public sealed class ObjectPlacement : Component
{
    private const float k_Reach = 5f;
    /// <summary>
    /// Must stay below the 0.2 that ObjectPlaceUtility looks down: on flat ground its ray meets the
    /// ground after 0.1, but from a greater height than its reach it would find none.
    /// </summary>
    private const float k_Lift = 0.1f;
    private const float k_TurnRate = 5f;

    /// <summary>The preview.</summary>
    public SceneObject? objectToPlace;

    public ObjectPlaceUtility? utility;

    /// <summary>What placing it would take from the inventory, as of the last look.</summary>
    public List<InventoryItem>? itemsToRemove;

    public Material? canBuild, cantBuild;

    /// <summary>Degrees about the vertical, and what a turn of the wheel adds to them.</summary>
    public float rotationAmount, rotationAddAngle = 10f;

    internal SoundClip? m_BuildSound;

    private readonly List<MeshView> m_Renderers = [];
    private readonly FreshPress m_Button = new();
    /// <summary>
    /// Pairs with m_Renderers by position, so both have to be filled from the same search.
    /// </summary>
    private Material?[] std_mat = []; // of each renderer
    private BuildingDataAssets m_Building = null!;
    private CvInventory m_Inventory = null!;
    private WeaponManager? m_Weapons;

    public void Begin(BuildingDataAssets building)
    {
        // Choosing again while a preview is carried replaces it, at no cost.
        objectToPlace?.Destroy();
        m_Building = building;
        var facing = Quaternion.FromAngles(0f, rotationAmount = Transform.Angles.Y, 0f);
        objectToPlace = building.BuildingTemplate.Spawn(Transform.Position + Transform.Forward * k_Reach, facing);
        utility = objectToPlace.Require<ObjectPlaceUtility>();
        // Read before OnFrame first tints the preview, or the finished building would keep the
        // tint.
        std_mat = [.. objectToPlace.GetAllInChildren(m_Renderers).Select(renderer => renderer.Material)];
        // Live colliders on the preview could push the player or catch the rays that look for
        // ground.
        SetSolid(false);
        m_Button.Forget();
        FadeMessage.Show("Left click builds, the wheel turns, right click cancels");
    }

    /// <summary>Removes the preview, if there is one. It costs nothing.</summary>
    public void Cancel()
    {
        if (objectToPlace == null)
            return;

        objectToPlace.Destroy();
        End();
    }

    protected override void OnFirstFrame() =>
        (m_Inventory, m_Weapons) = (Scenes.FindFirst<CvInventory>()!, Scenes.FindFirst<WeaponManager>());

    protected override void OnFrame(float dt)
    {
        if (objectToPlace == null)
            return;

        m_Weapons?.HideAll();
        var isHit = PickupItem.Reach(new(Transform.Position, Transform.Forward), k_Reach, Transform, out var hit);
        // The utility judges the spot where Follow last left the preview, not this frame's hit
        // point.
        var mayStand = isHit && utility!.canPlaceObject;
        foreach (var renderer in m_Renderers)
            renderer.Material = mayStand ? canBuild : cantBuild;

        var isPressed = m_Button.IsHeld(Key.MouseLeft);
        // Cancelling is tested first, so it wins when both buttons are pressed in one frame.
        if (FPSController.IsFree && Input.WentDown(Key.MouseRight))
            Cancel();
        else if (isPressed && mayStand)
            Place(hit.Point);
        else if (isHit)
            Follow(hit.Point + Vector3.Up * k_Lift, hit.Normal);
        else
            Follow(Transform.Position + Transform.Forward * k_Reach, Vector3.Up);

        // A held button builds as soon as the spot allows it, but the message comes only in the
        // frame of the press.
        if (isPressed && !mayStand && Input.WentDown(Key.MouseLeft))
            FadeMessage.Show("It needs bare ground");
    }

    private void Follow(Vector3 position, Vector3 normal)
    {
        if (FPSController.IsFree)
            rotationAmount += MathF.Sign(Input.Axis("Mouse ScrollWheel")) * rotationAddAngle;

        var preview = objectToPlace!.Transform;
        var alignment = (Quaternion.Between(preview.Up, normal) with { Y = 0f }).Normalized;
        var wanted = alignment * Quaternion.AroundAxis(Vector3.Up, rotationAmount);
        // The position jumps at once, but the rotation eases: at 60 frames a second each frame
        // covers 5/60, about 8 percent, of what remains.
        preview.SetPose(position, Quaternion.LerpClamped(preview.Rotation, wanted, k_TurnRate * Clock.FrameTime));
    }

    private void Place(Vector3 point)
    {
        // He may have dropped them since he chose the building.
        itemsToRemove = m_Inventory.SearchItemsForBuilding(m_Building.buildingCostItems, m_Building.builingCostItemsAmont);
        // Nothing has been taken yet, so giving up here is free.
        if (itemsToRemove == null)
        {
            FadeMessage.Show($"It takes {m_Building.Description}");
            Cancel();
            return;
        }

        // The search returned a list of its own, so removing from the inventory does not disturb
        // this loop.
        itemsToRemove.ForEach(m_Inventory.RemoveItem);
        foreach (var (renderer, own) in m_Renderers.Zip(std_mat))
            renderer.Material = own;
        // Drops the lift that the preview had, so that it stands on the ground.
        objectToPlace!.Transform.Position = point;
        utility!.Enabled = false;
        SetSolid(true);
        Scenes.FindFirst<WalkableArea>()?.Rebake();
        Audio.PlayAt(m_BuildSound, point);
        End();
    }

    private void SetSolid(bool solid) =>
        objectToPlace!.GetAllInChildren<Collider>([]).ForEach(collider => collider.Enabled = solid);

    /// <summary>
    /// Only forgets the object: Cancel has destroyed it already, while after Place it must stay in
    /// the scene.
    /// </summary>
    private void End()
    {
        (objectToPlace, utility, itemsToRemove) = (null, null, null);
        m_Renderers.Clear();
        m_Weapons?.BringBack();
    }
}
