/*
 * Makes templates for two kinds of soldier and a zombie. Guard and Heavy differ in look, pastime
 * and loot, and share Armed, which completes what Soldier.Create returns. Zombie is put together
 * here from its model, and ZombieGraph turns the clips of that same model into its animator.
 */
using Vantrel.Mission;
using Vantrel.Shooter;
using Vantrel.Survival;
using static Vantrel.Engine.AnimatorCondition;
using static Vantrel.Levels.DepotItems;
using static Vantrel.Shooter.MissionSounds;
using static Vantrel.Shooter.PhysicsFilter;

namespace Vantrel.Levels;

/// <summary>The templates of those who hold the Depot's yard.</summary>
internal static class DepotEnemies
{
    public static SceneObject Guard() =>
        Armed("Guard", "guard", NPC.DefaultBehavior.Wander, Create(RifleRounds, 30), Create(Food));

    public static SceneObject Heavy() =>
        Armed("Heavy", "heavy", NPC.DefaultBehavior.Idle, Create(RifleRounds, 45), Create(Grenade, 2), Create(Water));

    public static SceneObject Zombie()
    {
        // Kept, since both the body and the animator's clips come from it.
        var model = ModelFile.Load("mission/characters/zombie");
        var zombie = model.Create();
        (zombie.Name, zombie.Layer) = ("Zombie", LayerIndex.CharacterControllers);

        // It is wider than the capsule that stops the player, which would else shelter it from a blast.
        var flesh = zombie.AddChild(new("Flesh", components: [Capsule(0.33f), new BasicDamageHandler()]));
        // A layer of its own keeps the flesh apart from the root's capsule, which is on
        // CharacterControllers.
        flesh.Layer = LayerIndex.CharacterPhysics;
        return zombie.With(
            Capsule(0.3f),
            new Body { IsKinematic = true },
            new SimpleSurface { m_Surface = FpsSurfaceMaterial.Flesh },
            new BasicHealthManager(),
            new NavigationAgent(),
            new Animator(ZombieGraph(model)),
            new SoundSource { Group = SoundGroup.Effects, Spatial = 1f, MinDistance = 4f },
            new ZombieNPC { m_Groans = Takes("zombie-groan", 2), m_Blows = Takes("zombie-attack", 2) });

        // The straight part stays 1.2 m whatever the radius: 0.3 gives a height of 1.8, from the
        // feet at 0 to 1.8, and 0.33 gives 1.86. So the flesh stands out by 0.03 m all round.
        static CapsuleCollider Capsule(float radius) =>
            new() { Radius = radius, Height = 1.2f + 2f * radius, Center = Vector3.Up * 0.9f };
    }

    // A load knows him by his name: both his template, and the entry of his box.
    private static SceneObject Armed(string name, string look, NPC.DefaultBehavior pastime, params Item[] loot)
    {
        var soldier = Soldier.Create(name, Vector3.Zero, yaw: 0f, look).Into(out NPC npc);
        (npc.NPCNameInDatabase, npc.defaultBehavior, npc.radiusToTakeRandomPosition) = (name, pastime, 3f);
        npc.m_CountsInMission = false;
        soldier.Require<LootBox>().lootBoxItems = [.. loot];

        var rifle = Create(Rifle);
        // The dropped weapon refers to a rifle item and to that item's own Model child, so both
        // must come from the same rifle. Soldier.Create has to have set dropWeaponItem, or this
        // throws.
        npc.dropWeaponItem!.Object.Add(new DroppedWeapon { m_Template = rifle, m_Model = rifle.RequireChild("Model").Transform });
        return soldier;
    }

    /// <summary>
    /// Attack leaves only for Idle, so a zombie that goes on walking after a blow passes through
    /// Idle first. Attack loops while Strikes is on, and its Strike event comes once in each round.
    /// No transition leads to Dead or out of it: it has to be played by name, and the graph does
    /// not bring him back.
    /// </summary>
    private static AnimatorGraph ZombieGraph(ModelFile model) => new(
        [AnimatorParameter.Bool("Walks"), AnimatorParameter.Bool("Strikes")],
        [
            new(
                new("Idle", model.Clip("idle"))
                {
                    Loops = true,
                    Transitions = [new("Attack", 0.2f, IsOn("Strikes")), new("Walk", 0.3f, IsOn("Walks"))],
                },
                new("Walk", model.Clip("walk"))
                {
                    Loops = true,
                    Speed = ZombieNPC.Pace, // the clip covers a metre a second
                    Transitions = [new("Attack", 0.2f, IsOn("Strikes")), new("Idle", 0.3f, IsOff("Walks"))],
                },
                new("Attack", model.Clip("attack"))
                {
                    Loops = true,
                    Events = [(0.5f, ZombieNPC.Strike)],
                    Transitions = [new("Idle", 0.2f, IsOff("Strikes"))],
                },
                new("Dead", model.Clip("death"))),
        ]);
}
