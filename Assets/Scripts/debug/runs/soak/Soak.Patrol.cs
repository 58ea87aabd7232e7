namespace Tarnwel;

// Lets the hero drive from place to place, and use his beam for a while at each.
public sealed partial class Soak
{
    const int SEED = 20260928;

    /// <summary>
    /// GIVE_UP: seconds after which a place counts as out of reach. BEAM_LEAST, BEAM_MOST: seconds for which he uses his beam.
    /// </summary>
    const float GIVE_UP = 90, BEAM_LEAST = 2, BEAM_MOST = 6;

    /// <summary>
    /// TO_A_THING: chance that the next place is a building or a rock. OFF_CAVES: pixels that he keeps from the caves.
    /// </summary>
    const float TO_A_THING = 0.6f, OFF_CAVES = 300;

    readonly Random dice = new(SEED);
    float target = float.NaN, beamLeft, driveT;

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
