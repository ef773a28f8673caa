/*
 * Names the layers and builds from them the sets that queries use. LayerIndex holds bit numbers,
 * LayerFilter turns each into a filter of one bit, and Masks joins several with Of and AddLayer. A
 * query needs a filter, which converts to an int mask; a LayerIndex number is a position and not a
 * mask. The filters are readonly values in readonly fields, so callers can share them but not
 * change them.
 */
using static Vantrel.Shooter.PhysicsFilter.LayerIndex;

namespace Vantrel.Shooter;

public readonly partial struct PhysicsFilter
{
    /// <summary>The layers that scene objects are placed on.</summary>
    public static class LayerIndex
    {
        /// <summary>
        /// Each number is the bit that AddLayer shifts to: DynamicProps is 12 and becomes 1
        /// &lt;&lt; 12, or 4096. Passed as a mask, the bare 12 would compile but mean bits 2 and 3.
        /// A number must stay within 0 to 31, because shifting an int uses only the low five bits
        /// of the count: 32 would land on Default.
        /// </summary>
        public const int Default = 0;
        public const int TransparentFX = 1;
        public const int IgnoreRaycast = 2;
        /// <summary>
        /// The numbers 3, 6 and 7 have no name here, so a layer's number does not follow from its
        /// place in the list.
        /// </summary>
        public const int Water = 4;
        public const int UI = 5;
        public const int PostProcessingVolumes = 8;
        public const int EnvironmentRough = 9;
        public const int EnvironmentDetail = 10;
        public const int MovingPlatforms = 11;
        public const int DynamicProps = 12;
        public const int CharacterControllers = 13;
        public const int CharacterFirstPerson = 14;
        public const int CharacterExternal = 15;
        public const int CharacterPhysics = 16;
        public const int CharacterRagdoll = 17;
        public const int CharacterNonColliding = 18;
        public const int WieldablesFirstPerson = 19;
        public const int WieldablesExternal = 20;
        public const int TriggerZones = 21;
        public const int InteractiveObjects = 22;
        public const int Doors = 23;
        public const int SmallDynamicObjects = 24;
        public const int Effects = 25;
        public const int AiVisibility = 26;
        public const int Dead = 27;
        public const int Cover = 28;
    }

    /// <summary>Each layer alone.</summary>
    public static class LayerFilter
    {
        /// <summary>
        /// The LayerIndex prefix is needed throughout this class: the bare name would mean the
        /// filter field itself, not the layer number.
        /// </summary>
        public static readonly PhysicsFilter Default = Of(LayerIndex.Default);
        public static readonly PhysicsFilter TransparentFX = Of(LayerIndex.TransparentFX);
        public static readonly PhysicsFilter IgnoreRaycast = Of(LayerIndex.IgnoreRaycast);
        public static readonly PhysicsFilter Water = Of(LayerIndex.Water);
        public static readonly PhysicsFilter UI = Of(LayerIndex.UI);
        public static readonly PhysicsFilter PostProcessingVolumes = Of(LayerIndex.PostProcessingVolumes);
        public static readonly PhysicsFilter EnvironmentRough = Of(LayerIndex.EnvironmentRough);
        public static readonly PhysicsFilter EnvironmentDetail = Of(LayerIndex.EnvironmentDetail);
        public static readonly PhysicsFilter MovingPlatforms = Of(LayerIndex.MovingPlatforms);
        public static readonly PhysicsFilter DynamicProps = Of(LayerIndex.DynamicProps);
        public static readonly PhysicsFilter CharacterControllers = Of(LayerIndex.CharacterControllers);
        public static readonly PhysicsFilter CharacterFirstPerson = Of(LayerIndex.CharacterFirstPerson);
        public static readonly PhysicsFilter CharacterExternal = Of(LayerIndex.CharacterExternal);
        public static readonly PhysicsFilter CharacterPhysics = Of(LayerIndex.CharacterPhysics);
        public static readonly PhysicsFilter CharacterRagdoll = Of(LayerIndex.CharacterRagdoll);
        public static readonly PhysicsFilter CharacterNonColliding = Of(LayerIndex.CharacterNonColliding);
        public static readonly PhysicsFilter WieldablesFirstPerson = Of(LayerIndex.WieldablesFirstPerson);
        public static readonly PhysicsFilter WieldablesExternal = Of(LayerIndex.WieldablesExternal);
        public static readonly PhysicsFilter TriggerZones = Of(LayerIndex.TriggerZones);
        public static readonly PhysicsFilter InteractiveObjects = Of(LayerIndex.InteractiveObjects);
        public static readonly PhysicsFilter Doors = Of(LayerIndex.Doors);
        public static readonly PhysicsFilter SmallDynamicObjects = Of(LayerIndex.SmallDynamicObjects);
        public static readonly PhysicsFilter Effects = Of(LayerIndex.Effects);
        public static readonly PhysicsFilter AiVisibility = Of(LayerIndex.AiVisibility);
        public static readonly PhysicsFilter Dead = Of(LayerIndex.Dead);
        public static readonly PhysicsFilter Cover = Of(LayerIndex.Cover);
    }

    /// <summary>What blocks what. Detail geometry is in no mask: it only shows decals.</summary>
    public static class Masks
    {
        /// <summary>
        /// Characters are met on CharacterPhysics and CharacterRagdoll. CharacterControllers is
        /// left out, so a cast with this mask does not stop there.
        /// </summary>
        public static readonly PhysicsFilter BulletBlockers = Of(
            Default, EnvironmentRough, DynamicProps, CharacterPhysics, CharacterRagdoll, WieldablesExternal, Doors,
            SmallDynamicObjects);

        /// <summary>
        /// EnvironmentRough is included so that a cast for the nearest hit ends at a wall instead
        /// of reaching an object behind it.
        /// </summary>
        public static readonly PhysicsFilter Interactable = Of(EnvironmentRough, CharacterPhysics, InteractiveObjects);
        /// <summary>
        /// With no arguments Of returns 0, a set for which ContainsLayer is false on each layer.
        /// </summary>
        public static readonly PhysicsFilter ShowDecals = Of();
        /// <summary>
        /// This must stay above SpawnBlockers and AiVisibilityCheck. Static fields are set in the
        /// order they are written, so below them it would still be 0 when they read it, and each
        /// would hold just its one added layer.
        /// </summary>
        public static readonly PhysicsFilter CharacterBlockers =
            Of(Default, EnvironmentRough, MovingPlatforms, DynamicProps, Doors);
        /// <summary>
        /// Bits 0 and 9, or 513: the blockers above without platforms, props and doors.
        /// </summary>
        public static readonly PhysicsFilter StaticCharacterBlockers = Of(Default, EnvironmentRough);
        /// <summary>
        /// AddLayer returns a new filter, so CharacterBlockers itself stays at 8395265 while this
        /// one becomes 8403457.
        /// </summary>
        public static readonly PhysicsFilter SpawnBlockers = CharacterBlockers.AddLayer(CharacterControllers);
        public static readonly PhysicsFilter AiVisibilityCheck = CharacterBlockers.AddLayer(AiVisibility);
        public static readonly PhysicsFilter Characters = Of(CharacterControllers, AiVisibility);
    }
}
