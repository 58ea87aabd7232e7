namespace Tarnwel;

// A fast walker draws a wave through the dune behind him, which takes one layer with it.
public sealed partial class DuneTrap
{
    /// <summary>Width in pixels of the wave's front, over which the sand sinks.</summary>
    const float WAVE = 14;

    /// <summary>Pixels per second at which the wave goes on once its walker has stopped or turned.</summary>
    const float WAVE_SPEED = 150;

    /// <summary>Pixels from the dune's middle that a walker must get away before he can start another wave.</summary>
    const float REARM = 50;

    /// <summary>
    /// Pixels per second. FAST: by how much a walker without boost must exceed his cruising speed to blow sand. STOPPED: up to
    /// this he counts as standing.
    /// </summary>
    const float FAST = 5, STOPPED = 1;

    /// <summary>Pixels that a column must sink in one frame to throw grains.</summary>
    const float SPILL = 0.3f;

    /// <summary>For each seat its walker, the walker's x a frame ago, and whether he may start a wave.</summary>
    readonly (Protagonist Who, float X, bool Armed)[] watched = new (Protagonist, float, bool)[Seat.MAX];

    /// <summary>The columns' heights in front of the wave, and behind it with one layer less. Left counts layers: it is no side.</summary>
    readonly float[] from = new float[W], to = new float[W];

    bool waving;

    /// <summary>Direction in which the wave runs: −1 left, 1 right.</summary>
    int waveDir;

    /// <summary>Column of the dune at which the front of the wave is. It begins and ends beyond the dune's edges.</summary>
    float waveFront;

    /// <summary>Who started the wave, as long as he runs on.</summary>
    Protagonist blower;

    void Watch(World w)
    {
        foreach (var p in w.Walkers())
        {
            ref var last = ref watched[p.SeatNo];
            if (last.Who != p) last = (p, p.X, true);
            float was = last.X - X, now = p.X - X;
            last = (p, p.X, last.Armed || Math.Abs(now) > REARM);
            bool entered = was < -HALF && now >= -HALF || was > HALF && now <= HALF;
            if (waving || !entered || !last.Armed || !p.Boosting && Math.Abs(p.Vx) <= p.CruiseSpeed + FAST) continue;
            last.Armed = false;
            StartBlow(now > was ? 1 : -1, p);
        }
    }

    void StartBlow(int dir, Protagonist by)
    {
        hs.CopyTo(from, 0);
        Profile(Left - 1, to);
        (waving, blower, waveDir, waveFront) = (true, by, dir, dir > 0 ? -WAVE : W + WAVE);
        Sfx.At("pet_trap_blow", X);
    }

    void Blow(float dt)
    {
        if (!blower.Lives() || blower.Vx * waveDir <= STOPPED) blower = null;
        // The wave keeps up with the rear edge of its walker. When he has stopped or turned, it runs on by itself.
        float way = blower == null ? WAVE_SPEED * dt : Math.Max((RearEdge(blower) - X + HALF - waveFront) * waveDir, 0);
        waveFront += waveDir * way;

        bool done = true;
        for (int i = 0; i < W; i++)
        {
            float passed = (waveFront - i) * waveDir / WAVE, h = Maths.Smooth(from[i], to[i], passed);
            if (h < hs[i] - SPILL) Spill(new(X - HALF + i, hs[i]), waveDir);
            (hs[i], done) = (h, done && passed >= 1);
        }
        Paint();
        if (!done) return;
        (waving, blower) = (false, null);
        if (--Left <= 0) SetFree();
    }

    /// <summary>Returns the world x of the hindmost pixel of a walker and his backpack.</summary>
    float RearEdge(Protagonist p)
    {
        float lo = p.X, hi = p.X;
        if (p.Picture.Alive() is { Enabled: true } picture && Tex.InkRect(picture) is { } ink)
            (lo, hi) = (Math.Min(lo, ink.X), Math.Max(hi, ink.X + ink.W));
        if (p.PackShown) (lo, hi) = (Math.Min(lo, p.pack.Corner.X), Math.Max(hi, p.pack.Corner.X + p.pack.CanvasSize.W));
        return waveDir > 0 ? lo : hi;
    }
}
