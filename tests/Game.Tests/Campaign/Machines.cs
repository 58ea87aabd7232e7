using Game.Tests.Machines;
using Tarnwel;
using static Tarnwel.Robot.Role;
using static Tarnwel.TitanShaft;

namespace Game.Tests.Campaign;

/// <summary>The titan and the colossus, and the bosses that only they can beat.</summary>
static class Machines
{
    static TitanShaft Shaft => TitanShaft.I;
    static SaltRock Den => SaltRock.I;

    /// <summary>An institute tells the code, the code opens every shaft, and builders haul the wreck in.</summary>
    public static void RaiseTheTitan(Pilot pilot)
    {
        if (!TitanKey.Found)
        {
            pilot.WalkTo(pilot.World.Institute.PadX);
            pilot.Until(() => TitanKey.Found, 10);
        }
        pilot.WalkTo(Shaft.X);
        pilot.Until(() => Shaft.Accepts, 25);
        pilot.Staff(Builder, 2);
        foreach (var part in TitanWreckPart.All.ToArray()) pilot.Pay(part, () => part.Ordered);
        pilot.WalkTo(pilot.World.Hq.X);
        pilot.Until(() => Shaft.State == Stage.Ready, 1500);
        pilot.WalkTo(Shaft.X);
        pilot.Until(() => Shaft.State == Stage.Out, 60);
    }

    /// <summary>Both bosses lie behind their side's only cave.</summary>
    public static void ClearTheWay(Pilot pilot)
    {
        if (pilot.World.Caves.Exists(static cave => cave.Alive && Maths.Side(cave.X) == World.BossSide))
            Wars.BringACaveDown(pilot, World.BossSide);
    }

    /// <summary>The warlord and his squad go along with the titan and fight the claws; the titan fights the ooze.</summary>
    public static void BeatTheSaltDen(Pilot pilot)
    {
        var ride = new TitanRide(pilot.Party);
        pilot.Staff(Repairman, 3);
        // The last cave may have cost him all his gunners, and the titan can't beat the claws alone.
        pilot.Staff(Gunner, Wars.GUNNERS);
        ride.Board();
        ride.WalkTo(Den.SafeX + 40 * Den.Out);
        // The claws reach 220 pixels in front of the den, and the warlord stands there, or nearly so. Their arms are rooted
        // 120 pixels behind its front.
        pilot.Party.Until(() => Den.ToRight(Warlord.Of(Den.Side).X) > -230, 400);
        Fight(pilot, () => Den.ToWorld(120), () => Scenes.All<SaltClaw>().All(claw => !claw.Alive));
        Fight(pilot, () => Den.AimX, () => !Den.Alive);
        Celebrate(pilot);
    }

    public static void BeatTheEye(Pilot pilot)
    {
        pilot.Staff(Repairman, 3);
        new TitanRide(pilot.Party).Board();
        Fight(pilot, () => RiftBoss.I.AimX, () => !RiftBoss.I.Alive);
        Celebrate(pilot);
    }

    /// <summary>Takes the titan to the warlord's parade at the wall, and changes back into the walker.</summary>
    static void Celebrate(Pilot pilot)
    {
        var ride = new TitanRide(pilot.Party);
        // The titan can't shoot at what runs after it.
        Enemy Chaser() => pilot.World.Enemies.Find(static foe => foe.Lives() && Math.Abs(foe.X - TitanField.I.X) < 300);
        // Nor can its mortar reach a creature that is too near: the titan walks homewards until that one has fallen behind.
        float Aim()
        {
            float target = Chaser()?.X ?? TitanField.I.X;
            return Math.Abs(target - TitanField.I.X) < TitanRig.SalvoNearest ? pilot.World.HomeX : target;
        }
        double late = WorldTime.Now + 30;
        ride.Fight(Aim, () => Chaser() == null || WorldTime.Now > late, 40);
        Pilot.Skim(() => ride.WalkTo(pilot.World.HomeX, boost: true));
        pilot.Until(() => pilot.Party.Said.Exists(static line => line.Contains("салют окончен")), 300);
        ride.Leave();
        GameInput.First.Fed = null;
    }

    /// <summary>Fights with the titan, and takes it home to the repairmen whenever it is badly hurt.</summary>
    static void Fight(Pilot pilot, Func<float> aimX, Func<bool> over)
    {
        const float HURT = 0.4f;
        var ride = new TitanRide(pilot.Party);
        while (!over())
        {
            ride.Fight(aimX, () => over() || TitanField.I.Hp < HURT * TitanField.I.MaxHp, 300);
            if (over()) return;
            Pilot.Skim(() => ride.WalkTo(pilot.World.HomeX, boost: true));
            pilot.Until(() => !TitanField.I.NeedsMend, 300);
        }
    }

    /// <summary>
    /// Walks onto the colossus's lift, is carried up, and holds Up until the boarding ring is full; then the colossus walks where
    /// he steers.
    /// </summary>
    public static void DriveTheColossus(Pilot pilot)
    {
        var rig = ColossusField.I.rig;
        // Beside the lift, which comes down for him; then onto its deck.
        pilot.WalkTo(rig.LiftMid - 70);
        pilot.Until(() => rig.LiftState == ColossusRig.Lift.Down, 30);
        pilot.Until(() => pilot.Hero.X > rig.LiftMid - 25, 10, Key.Right);
        pilot.Until(() => rig.LiftState == ColossusRig.Lift.Shut, 20);
        pilot.Until(() => ColossusField.SeatIn(0), 10, Key.Up);
        float from = ColossusField.I.X;
        pilot.Hold(Key.Right, 5);
        Assert.True(ColossusField.I.X > from + 300);
    }
}
