namespace Tarnwel;

// Glass of the last dome lies in the overgrowth. It tumbles onto the ruin when the overgrowth is cleared away, and vanishes from
// left to right as the ruin is welded.
public partial class Plinth
{
    /// <summary>Pixels per second squared by which bits fall.</summary>
    const float CRUMB_FALL = 240;

    /// <summary>Column in which welding begins, counted from the plinth's left end, and the pixels that it runs to the right.</summary>
    const float SWEEP_FROM = -26, SWEEP_RUN = 233;

    /// <summary>Pixels by which the welding has passed a bit of glass when that vanishes.</summary>
    const float SWEEP_CRUMB = 6;

    struct Crumb
    {
        /// <summary>The bit's column, counted from the plinth's left end, and its row above the deck of a whole plinth.</summary>
        public int X, Lift;

        /// <summary>Height now, the speed of its fall, and the height at which it comes to rest.</summary>
        public float Y, Speed, Floor;

        /// <summary>Whether the bit has fallen out of the overgrowth.</summary>
        public bool Loose;
        public Color32 Tint;
    }

    /// <summary>The picture of all bits together. It is painted again only when bits move or vanish.</summary>
    SpriteRenderer debrisSr;
    Texture debrisTex;
    Crumb[] crumbs;

    /// <summary>Column up to which the welding was painted last; float.MinValue before it begins.</summary>
    float sweepShown;

    void TumbleDebris(float dt)
    {
        debrisSr.Enabled = !Ready && Tree.Lives();
        if (!debrisSr.Enabled) return;
        bool stirs = crumbs == null;
        if ((crumbs ??= MakeCrumbs()).Length == 0) return;
        foreach (ref var crumb in crumbs.AsSpan()) stirs |= Tumble(ref crumb, dt);
        // The large shards vanish too, by one frame of their sheet after another. The bits keep step with them.
        int steps = Math.Max((Tex.Maybe("plinth_shards_ruin")?.Length ?? 1) - 1, 1);
        float sweep = Mend > 0 ? Maths.Round(steps * Mend) / steps * SWEEP_RUN + SWEEP_FROM : float.MinValue;
        if (!stirs && sweep == sweepShown) return;
        sweepShown = sweep;
        PaintDebris(sweep);
    }

    Crumb[] MakeCrumbs()
    {
        if (Tex.Maybe("plinth_shards") is not [var whole, ..]) return [];
        if (Tex.Pixels(whole, out int w, out int h) is not { } pixels || RuinTop is not { } top) return [];
        var made = new List<Crumb>();
        for (int x = 0; x < Math.Min(w, top.Length); x++)
            for (int y = 0; y < h && top[x] < DECK; y++)
            {
                var tint = pixels[x + y * w];
                if (tint.A == 0) continue;
                var crumb = new Crumb { X = x, Lift = y, Floor = y + top[x], Tint = tint };
                crumb.Loose = !Held(crumb);
                crumb.Y = crumb.Loose ? crumb.Floor : y + DECK;
                made.Add(crumb);
            }
        if (!debrisTex.Lives())
        {
            debrisTex = new Texture(w, h + (int)DECK) { Name = "plinth_debris" };
            debrisSr.Sprite = new Sprite(debrisTex, new(0, 0, w, h + DECK), new(0.5f, 0));
            OwnedAssets.Hold(Object, debrisTex, debrisSr.Sprite);
        }
        return [.. made];
    }

    /// <summary>Whether the overgrowth still has the pixel on which this bit lies.</summary>
    bool Held(in Crumb crumb)
    {
        if (!overSr.Enabled || overShown < 0 || (overPx ??= Tex.Sheet(overSr.Sprite.Texture)) == null) return false;
        int row = crumb.Lift + (int)DECK - 1;
        return row < overSr.Sprite.Rect.H && PixelOf(overSr.Sprite, overPx, crumb.X, row).A != 0;
    }

    /// <summary>Lets a loose bit fall for one frame; returns true while it moves.</summary>
    bool Tumble(ref Crumb crumb, float dt)
    {
        if (!crumb.Loose) crumb.Loose = !Held(crumb);
        if (!crumb.Loose || crumb.Y <= crumb.Floor) return false;
        crumb.Speed += CRUMB_FALL * dt;
        crumb.Y = Math.Max(crumb.Floor, crumb.Y - dt * crumb.Speed);
        return true;
    }

    void PaintDebris(float sweep)
    {
        var pixels = debrisTex.Pixels;
        pixels.Clear();
        foreach (ref readonly var crumb in crumbs.AsSpan())
            if (sweep - crumb.X < SWEEP_CRUMB)
                pixels[Math.Min(Maths.RoundInt(crumb.Y), debrisTex.Height - 1) * debrisTex.Width + crumb.X] = crumb.Tint;
        debrisTex.Apply();
    }
}
