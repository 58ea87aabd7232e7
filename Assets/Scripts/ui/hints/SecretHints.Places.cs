using Kind = Tarnwel.HintHolo.Kind;

namespace Tarnwel;

// Hints that appear at a place: over the plinth's arm, which gardening robot the tree waits for; over the titan's shaft, where to
// find its code.
public sealed partial class SecretHints
{
    /// <summary>Pixels above the shaft's hatch from which its hologram is cast.</summary>
    const float SHAFT_LIFT = 20;

    /// <summary>Sorting orders within the arm's band.</summary>
    const int L_ARM_CONE = 8, L_ARM_HOLO = 9;

    /// <summary>The plinth's arm that gives energy. The hints about gardening robots appear over it.</summary>
    PlinthArm arm;
    HintHolo armHolo, shaftHolo;
    SpriteRenderer armCone, shaftCone;

    /// <summary>Whether the titan's shaft showed its red code in the last frame, while the right one was still unknown.</summary>
    bool redWas;

    /// <summary>Seconds for which the shaft's hint still shows.</summary>
    float shaftLeft;

    void StepArm(World w)
    {
        var plinth = w?.Plinth.Alive();
        if (plinth?.Giver.Alive() != arm) TakeArm(plinth?.Giver.Alive());
        if (arm == null) return;
        var wanted = plinth.Ready ? GardenerWanted(w) : null;
        if (armHolo.Lives() && armHolo.Shows != wanted && !armHolo.Visible)
        {
            Discard(armHolo);
            (armHolo, armCone.Enabled) = (null, false);
        }
        if (!armHolo.Lives() && wanted is { } kind && arm.FullyOut)
        {
            armHolo = MakeHolo(arm.Object, kind, arm.CupAt, arm.Band + L_ARM_HOLO);
            if (!armCone.Lives()) armCone = MakeCone(arm.Object, arm.Band + L_ARM_CONE);
        }
        // The arm also stays out until the hologram over it has gone out.
        arm.HoldOut = wanted != null || armHolo.Lives() && armHolo.Visible;
        if (!armHolo.Lives()) return;
        armHolo.Want(armHolo.Shows == wanted && arm.FullyOut);
        OverArm();
    }

    void OverArm() => Cast(armHolo, armCone, arm.CupAt, arm.Band + L_ARM_CONE);

    void TakeArm(PlinthArm next)
    {
        if (arm.Lives()) arm.HoldOut = false;
        Discard(armHolo, armCone);
        (arm, armHolo, armCone) = (next, null, null);
    }

    static Kind? GardenerWanted(World w) => w.Tree.At switch
    {
        TreeCore.Stage.NeedPlanter when Lacks(w, Done.Spade, Robot.Role.Planter, Cfg.spadeReach) => Kind.Spade,
        TreeCore.Stage.NeedWater when Lacks(w, Done.Can, Robot.Role.Waterer, Cfg.canReach) => Kind.Can,
        TreeCore.Stage.NeedHarvest when Lacks(w, Done.Harvest, Robot.Role.Harvester, Cfg.harvestReach) => Kind.Harvest,
        _ => null,
    };

    /// <summary>
    /// Whether a hint at a gardening robot is due: the party has never got past that stage, has no such robot, and a walker is
    /// near whose pilot isn't out on foot.
    /// </summary>
    static bool Lacks(World w, Done flag, Robot.Role role, float reach)
    {
        if (Has(w, flag) || !HeroNear(w, reach)) return false;
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Job == role) return false;
        return true;
    }

    static bool HeroNear(World w, float reach)
    {
        foreach (var walker in w.Walkers())
            if (!walker.Vacant && Math.Abs(walker.X - w.Plinth.X) <= reach) return true;
        return false;
    }

    /// <summary>
    /// Starts the hint at the titan's shaft when it turns down a code. The hint shows a rocket, as a flight brings the right
    /// code. All caves must be destroyed, and the players must have seen the boss that the titan is for.
    /// </summary>
    void WatchShaft(Cases cases)
    {
        bool red = !Has(world, Done.Key) && TitanShaft.I.Lives() && TitanShaft.I.RedCode;
        if (red && !redWas && cases.NoCaves && world.BossSeen) shaftLeft = FlashTime;
        redWas = red;
    }

    void StepShaft(World w, float dt)
    {
        shaftLeft = Math.Max(0, shaftLeft - dt);
        if (!TitanShaft.I.Lives())
        {
            if (shaftHolo.Lives()) FadeOut(shaftHolo, shaftCone);
            return;
        }
        bool wanted = w != null && shaftLeft > 0;
        var point = new Vector2(TitanShaft.I.X, TitanHatch.Top + SHAFT_LIFT);
        if (wanted && !shaftHolo.Lives()) shaftHolo = MakeHolo(Object, Kind.Rocket, point, Entity.BAND_FRONT + L_HOLO);
        if (!shaftHolo.Lives()) return;
        if (!shaftCone.Lives()) shaftCone = MakeCone(Object, Entity.BAND_FRONT);
        shaftHolo.Want(wanted);
        int seat = World.I.ViewerNear(point.X) == World.I.PlayerOf(seat: 1) ? 1 : 0;
        // While that player is in a room under the ground, the hologram doesn't follow his view down there.
        float top = Math.Max(TopOfView(seat), point.Y + HintHolo.REACH);
        OverHead(point, Entity.BAND_FRONT, shaftHolo, shaftCone, top);
    }
}
