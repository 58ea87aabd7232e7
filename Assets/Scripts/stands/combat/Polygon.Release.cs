namespace Tarnwel;

// Who comes onto the stand, and where.
public sealed partial class Polygon
{
    /// <summary>Pixels in front of the hero on the stand at which robots and creatures from the popups appear.</summary>
    const float ROBOT_AHEAD = 100, FOE_AHEAD = 200;

    /// <summary>
    /// Where creatures appear that are sent nowhere else: FOE_VIEW of half the view to the right of its middle, give or take
    /// FOE_SPREAD pixels.
    /// </summary>
    const float FOE_VIEW = 0.53f, FOE_SPREAD = 20;

    /// <summary>Sends out a creature from the popup: in front of the hero while he is on the stand, else at the right.</summary>
    /// <param name="number">The creature's number in the bestiary.</param>
    /// <param name="picks">The part chosen in each step of its assembly; below 0 it is left to chance.</param>
    public void PickFoe(int number, int[] picks = null) =>
        ReleaseAt(number, HeroHere ? w.PickerSpot(FOE_AHEAD) : AnyFoeSpot, picks);

    float AnyFoeSpot => w.CameraX + FOE_VIEW * w.ViewHalf + Vary(-FOE_SPREAD, FOE_SPREAD);

    public void ReleaseAt(int number, float x, int[] picks = null)
    {
        if (!IsOpen || Bestiary.Of(number) is not { } card) return;
        var foe = card.Make();
        if (foe is Alien alien)
            (alien.ForcedBody, alien.ForcedChassis) = (Part(card.Alien.Bodies, step: 0), Part(card.Alien.Chassis, step: 1));
        if (foe is Beast beast) beast.Forced = Part(card.Beast.Gears, step: 0);
        Put(foe, x);

        T Part<T>(IReadOnlyList<T> parts, int step) where T : class
        {
            int pick = step < picks?.Length ? picks[step] : -1;
            return pick >= 0 && parts.Count > 0 ? parts[Math.Min(pick, parts.Count - 1)] : null;
        }
    }

    T Put<T>(T foe, float x) where T : Enemy
    {
        w.Hatch(foe, side: 1);
        (foe.X, foe.Mode) = (x, Mode);
        return foe;
    }

    /// <summary>Sends out a robot. If its head doesn't have that chassis, one is picked at random.</summary>
    public void PickUnit(RobotPicker.Unit unit, int chassis) =>
        ReleaseUnitAt(unit, HeroHere ? w.PickerSpot(ROBOT_AHEAD) : AnyCrewSpot, chassis);

    static float AnyCrewSpot => UNIT_X + Vary(-UNIT_SPREAD, UNIT_SPREAD);

    /// <summary>Sends out a robot at an x. The hero always comes to his own place instead.</summary>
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

    /// <summary>Makes one robot, which obeys the stand's switches for holding ground and fire.</summary>
    Robot Crew(RobotParts.Head head, RobotParts.Part body, RobotParts.Part chassis, float x)
    {
        var robot = w.SpawnUnit(side: 1, x, head, body, chassis);
        (robot.HoldGround, robot.HoldFire) = (Order == Duty.Hold, Ceasefire);
        return robot;
    }

    /// <summary>Brings the hero onto the stand, repaired and fully charged.</summary>
    void ReleaseHero()
    {
        if (!w.hero.Lives()) return;
        w.hero.Restore();
        w.BringHero(UNIT_X);
    }

    /// <summary>Called when the hero has fallen: he goes home and is whole again, while the fight goes on.</summary>
    public void HeroFell()
    {
        w.SendHeroHome();
        w.hero.Alive()?.Restore();
    }
}
