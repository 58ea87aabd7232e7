namespace Tarnwel;

// A blast digs a crater: some of what lay there flies up, the rest becomes its two rims.
public partial class GroundCover
{
    /// <summary>Largest share of a column that a blast digs out.</summary>
    const float DEEPEST = 0.95f;

    /// <summary>Largest share of what is dug out that flies up; the rest becomes the rims.</summary>
    const float BLOW_FLY = 0.6f;

    /// <summary>Minimum and maximum width of a crater's rim, in columns.</summary>
    const int RIM_NARROWEST = 10, RIM_WIDEST = 80;

    /// <summary>Makes a flake for a blast to throw up. The caller gives it its place, speed and size.</summary>
    protected abstract Flake NewThrownFlake();

    /// <summary>Digs a crater into the cover.</summary>
    /// <param name="power">1 digs the deepest crater. A stronger blast only throws the flakes farther.</param>
    /// <param name="most">Maximum number of flakes that fly, at a power of 1 or more.</param>
    protected void DoBlow(Vector2 at, float radius, float power, int most)
    {
        float above = at.Y - Top(at.X), force = Maths.Clamp01(power);
        if (power <= 0 || radius <= 0 || above > radius) return;
        var (left, right) = Dig(at.X, radius, force * (1 - Math.Max(above, 0) / radius));
        // The height of cover that was dug out, all columns together, and that of one flake.
        float all = left + right, perFlake = Math.Max(0.05f, settings.HeightPerPixel);
        if (all <= 0.01f) return;
        int lo = Col(at.X - radius), hi = Col(at.X + radius);
        Disturb(lo - RIM_WIDEST, hi + RIM_WIDEST);

        int flown = 0, wanted = Math.Min(Maths.RoundInt(most * force), (int)(BLOW_FLY * all / perFlake));
        while (flown < wanted && ThrowUp(at.X, radius, power)) flown++;

        float stays = Math.Max(0, all - perFlake * flown) / all;
        int width = Math.Clamp(Maths.RoundInt(1.2f * radius), RIM_NARROWEST, RIM_WIDEST);
        AddHeap(lo + width / 3, dir: -1, width, left * stays);
        AddHeap(hi - width / 3, dir: 1, width, right * stays);
    }

    /// <summary>Digs the crater. Returns how much was taken out on either side of its middle.</summary>
    (float Left, float Right) Dig(float x, float radius, float force)
    {
        float left = 0, right = 0;
        for (int c = Col(x - radius), middle = Col(x), last = Col(x + radius); c <= last; c++)
        {
            float off = (c - middle) / radius, loss = depths[c] * Math.Min(DEEPEST, force * (1 - off * off));
            if (loss <= 0) continue;
            depths[c] -= loss;
            Stir(c, by: 1);
            if (c < middle) left += loss;
            else right += loss;
        }
        return (left, right);
    }

    /// <summary>Throws up one flake; returns false when no more fit into the air.</summary>
    bool ThrowUp(float middle, float radius, float power)
    {
        float off = Vary(-1, 1), x = middle + 0.8f * radius * off;
        var kick = new Vector2(Vary(20, 90) * Maths.Side(off), Vary(30, 110)) * (1 - 0.6f * Math.Abs(off)) * power;
        float fall = settings.FallSpeed * Vary(0.7f, 1.3f);
        var flake = NewThrownFlake() with { Size = 1, A = 1, Front = true, Far = false, Vy = fall, Kick = kick };
        return Launch(flake, x, Top(x) + 1);
    }
}
