namespace Tarnwel;

// Who comes onto the stand, and where. A place that isn't a number is the usual one.
public sealed partial class Polygon
{
    /// <summary>Pixels before the hero at which robots and creatures come out while he is here.</summary>
    const float ROBOT_AHEAD = 100, FOE_AHEAD = 200;

    /// <summary>
    /// Place on the right of the view where creatures come out otherwise, as a share of its half, and pixels of scatter.
    /// </summary>
    const float FOE_VIEW = 0.53f, FOE_SPREAD = 20;

    /// <param name="picks">The part chosen in each step of its assembly; below 0 it is left to chance.</param>
    public void PickFoe(int number, int[] picks = null) =>
        ReleaseAt(number, HeroHere ? w.PickerSpot(FOE_AHEAD) : FoeSpot, picks);

    float FoeSpot => w.CameraX + FOE_VIEW * w.ViewHalf + Vary(-FOE_SPREAD, FOE_SPREAD);

    public void ReleaseAt(int number, float x, int[] picks = null)
    {
        if (!IsOpen || Bestiary.Of(number) is not { } card) return;
        var foe = card.Make();
        if (foe is Alien alien)
            (alien.ForcedBody, alien.ForcedChassis) = (Part(card.Alien.Bodies, 0), Part(card.Alien.Chassis, 1));
        if (foe is Beast beast) beast.Forced = Part(card.Beast.Gears, 0);
        Put(foe, x);

        T Part<T>(IReadOnlyList<T> parts, int step) where T : class
        {
            int pick = step < picks?.Length ? picks[step] : -1;
            return pick >= 0 && parts.Count > 0 ? parts[Math.Min(pick, parts.Count - 1)] : null;
        }
    }

    T Put<T>(T foe, float x) where T : Enemy
    {
        w.Hatch(foe, 1, w.Day);
        (foe.X, foe.Mode) = (x, Mode);
        return foe;
    }

    /// <summary>A chassis that the head doesn't have is chosen by chance.</summary>
    public void PickUnit(RobotPicker.Unit unit, int chassis) =>
        ReleaseUnitAt(unit, HeroHere ? w.PickerSpot(ROBOT_AHEAD) : CrewSpot, chassis);

    static float CrewSpot => UNIT_X + Vary(-UNIT_SPREAD, UNIT_SPREAD);

    /// <summary>The hero always comes to his own place.</summary>
    public void ReleaseUnitAt(RobotPicker.Unit unit, float x, int chassis = -1)
    {
        if (!IsOpen) return;
        if (unit.Hero)
        {
            ReleaseHero();
            return;
        }
        var fitting = unit.Head.Chassis;
        if (chassis < 0 || chassis >= fitting.Count) chassis = SharedRandom.Range(0, fitting.Count);
        Crew(unit.Head, unit.Body, fitting[chassis], x);
    }

    Robot Crew(RobotParts.Head head, RobotParts.Part body, RobotParts.Part chassis, float x)
    {
        var robot = w.SpawnUnit(1, x, head, body, chassis);
        (robot.HoldGround, robot.HoldFire) = (Order == Duty.Hold, Ceasefire);
        return robot;
    }

    /// <summary>Whole and full.</summary>
    void ReleaseHero()
    {
        if (!w.hero.Lives()) return;
        w.hero.Restore();
        w.BringHero(UNIT_X);
    }

    /// <summary>He goes home and is whole again; the fight goes on.</summary>
    public void HeroFell()
    {
        w.SendHeroHome();
        w.hero.Alive()?.Restore();
    }
}
