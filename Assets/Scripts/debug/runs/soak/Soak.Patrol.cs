namespace Tarnwel;

// Lets the hero drive from place to place, and use his beam for a while at each.
public sealed partial class Soak
{
    /// <summary>Seed of the patrol's dice, so that all runs take the same ways.</summary>
    const int SEED = 20260928;

    /// <summary>Seconds after which a place counts as out of reach.</summary>
    const float GIVE_UP = 90;

    /// <summary>Minimum and maximum seconds for which the hero uses his beam at a place.</summary>
    const float BEAM_LEAST = 2, BEAM_MOST = 6;

    /// <summary>Chance that the next place is a building or a rock.</summary>
    const float TO_A_THING = 0.6f;

    /// <summary>Pixels that the hero keeps from the caves.</summary>
    const float OFF_CAVES = 300;

    readonly Random dice = new(SEED);

    /// <summary>X to which the hero drives; NaN while he has no goal.</summary>
    float target = float.NaN;

    /// <summary>Seconds for which he still uses his beam, and for which he has been driving.</summary>
    float beamLeft, driveT;

    public void Patrol(World w, float delta)
    {
        (GameInput.ForcedAxis, GameInput.ForcedBeam) = (0, false);
        if (w.hero.Alive() is not { IsWhole: true } || w.GameOver) return;
        if (beamLeft > 0)
        {
            GameInput.ForcedBeam = true;
            beamLeft -= delta;
            return;
        }
        if (float.IsNaN(target)) (target, driveT) = (PickTarget(w), 0);
        driveT += delta;
        // DemoDrive steers him, and returns true once he stands at his goal.
        if (driveT <= GIVE_UP && !w.DemoDrive(target)) return;
        (target, beamLeft) = (float.NaN, Maths.Lerp(BEAM_LEAST, BEAM_MOST, dice.NextSingle()));
    }

    float PickTarget(World w)
    {
        List<Entity> things = [w.Station, w.Factory, .. w.Walls, .. w.Annexes, .. w.Rocks];
        things.RemoveAll(thing => !thing.Lives());
        float reach = Math.Max(0, World.CAVE_X - OFF_CAVES);
        if (things.Count > 0 && dice.NextSingle() < TO_A_THING)
            return Math.Clamp(things[dice.Next(things.Count)].X, -reach, reach);
        return reach * (2 * dice.NextSingle() - 1);
    }
}
