namespace Tarnwel;

// What a bolt finds near the place where it comes down.
public partial class Weather
{
    /// <summary>
    /// Returns what rises highest within STRIKE_REACH of x: a hostile creature, or anything else to which a beam can go now.
    /// Things that were struck lately don't count; null if there is nothing.
    /// </summary>
    Entity TallestMast(World world, float x)
    {
        Entity best = null;
        float top = float.NegativeInfinity;
        TryAll(world.Robots);
        TryAll(world.Enemies);
        TryAll(world.Annexes);
        TryAll(world.Wrecks);
        TryAll(world.Rocks);
        TryAll(world.OreNodes);
        if (Fauna.I.Alive() is { } fauna) TryAll(fauna.Beasts);
        Try(world.Station);
        foreach (var walker in world.Walkers())
            if (DrawsBolts(walker)) Try(walker);
        return best;

        void TryAll<T>(List<T> things) where T : Entity
        {
            foreach (var thing in things) Try(thing);
        }

        void Try(Entity e)
        {
            if (!e.Lives() || Math.Abs(e.X - x) > STRIKE_REACH || e is not Enemy && !e.HasAntenna() || JustStruck(e)) return;
            float height = Tip(e).Y;
            if (height > top) (best, top) = (e, height);
        }
    }
}
