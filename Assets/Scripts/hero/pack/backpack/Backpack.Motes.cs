namespace Tarnwel;

// What is left of grains that were spent or shot to pieces.
public sealed partial class Backpack
{
    /// <summary>Number of crumbs that a spent grain leaves, and of shards from a burst one.</summary>
    const int MOTES = 7, SHARDS = 12;

    /// <summary>A crumb or a shard of a grain.</summary>
    /// <param name="P">Place in pixels from the cavity's lower left corner.</param>
    /// <param name="V">Speed in pixels per second.</param>
    /// <param name="Age">How long the mote has existed, as a multiple of the time that crumbs take to melt.</param>
    /// <param name="Life">Age at which the mote is gone.</param>
    /// <param name="Phase">Radians by which its flicker differs from that of others.</param>
    /// <param name="Hot">True for a shard of a burst grain, false for a crumb of a spent one.</param>
    record struct Mote(Vector2 P, Vector2 V, float Age, float Life, float Phase, bool Hot);
    readonly List<Mote> motes = [];

    void Crumble(PackSim.Grain g)
    {
        for (int k = 0; k < MOTES; k++)
        {
            var at = PixelOf(g, k & 1, k >> 1 & 1) + Jitter(0.8f);
            var way = Maths.Direction(dice.NextSingle() * 2 * Maths.PI);
            var speed = way * (dice.NextSingle() * 12 + 5);
            motes.Add(new(at, speed, 0, dice.NextSingle() * 0.4f + 0.6f, dice.NextSingle() * 6, Hot: false));
        }
    }

    void Shatter(Vector2 middle)
    {
        for (int k = 0; k < SHARDS; k++)
        {
            var at = middle + new Vector2((k & 1) - 0.5f, (k >> 1 & 1) - 0.5f) + Jitter(0.6f);
            var way = Maths.Direction((k + dice.NextSingle()) / SHARDS * 2 * Maths.PI);
            var speed = way * (dice.NextSingle() * 22 + 10);
            motes.Add(new(at, speed, 0, dice.NextSingle() * 0.5f + 0.7f, dice.NextSingle() * 6, Hot: true));
        }
    }

    Vector2 Jitter(float size) => new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f) * size;

    /// <summary>Returns the middle of one of a grain's four pixels.</summary>
    static Vector2 PixelOf(PackSim.Grain g, int col, int row)
    {
        if (Mode == GRID && g.DrawX != PackSim.Grain.NOWHERE) return new(g.DrawX + col + 0.5f, g.DrawY + row + 0.5f);
        float x = col - 0.5f, y = row - 0.5f, cos = Maths.Cos(g.A), sin = Maths.Sin(g.A);
        return g.P + new Vector2(x * cos - y * sin, x * sin + y * cos);
    }

    void MoveMotes(float dt, float meltTime)
    {
        for (int i = motes.Count - 1; i >= 0; i--)
        {
            var m = motes[i];
            m.Age += dt / Math.Max(0.05f, meltTime);
            m.V *= 1 - Maths.Clamp01(3 * dt);
            m.P += m.V * dt;
            if (m.Age >= m.Life) motes.RemoveAt(i);
            else motes[i] = m;
        }
    }

    /// <summary>
    /// Bursts grains of energy from the top down, as a hit does: as many as the grams rounded up. Returns the world place of the
    /// first; if there is none, that of the grain which is coming in, or else the middle of the cavity.
    /// </summary>
    public Vector2 Burst(float grams)
    {
        var at = new Vector2(Sim.W, Sim.H) / 2;
        int n = Maths.CeilInt(grams - 0.001f), burst = 0;
        for (; burst < n && Topmost() is { } g; burst++)
        {
            var middle = (PixelOf(g, 0, 0) + PixelOf(g, 1, 1)) / 2;
            if (burst == 0) at = middle;
            if (g == draining) ForgetDraining();
            Shatter(middle);
            Sim.Remove(g);
        }
        if (burst == 0 && pending > 0)
        {
            at = Sim.SlotAt;
            Shatter(at);
            pending = 0;
        }
        jolt = inGlow = outGlow = 1;
        used = blowOpen = true;
        float kick = GameConfig.I.pack.hitKick;
        Sim.Kick(new((dice.NextSingle() - 0.5f) * 0.7f * kick, kick));
        return Corner + CanvasPoint(at);
    }

    PackSim.Grain Topmost()
    {
        PackSim.Grain top = null;
        foreach (var g in Sim.Grains)
            if (top == null || g.P.Y > top.P.Y) top = g;
        return top;
    }
}
