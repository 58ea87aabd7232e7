using static Tarnwel.OozeCrustKit;

namespace Tarnwel;

// The ooze's crust. A plate that is knocked off grows back after a moment, except where oxygen has turned the sky blue.
public sealed partial class SaltOozeOut
{
    /// <summary>Number of plates, which is that of SEEDS; OozeFlesh.glsl has room for 32.</summary>
    const int CELLS = 30;

    /// <summary>Age in seconds at which the top plates first grow, and how much later the lowest do.</summary>
    const float CRUST_FROM = 0.85f, CRUST_SPREAD = 0.75f;

    /// <summary>Minimum seconds between two sounds of regrowth.</summary>
    const float REGROW_HEARD = 0.3f;

    /// <summary>Share of a plate that grows per second when the crust forms for the first time.</summary>
    const float CRUST_GROW = 1;

    /// <summary>Blueness of the sky, 0 to 1, from which on nothing grows back.</summary>
    const float BLUE_FROM = 0.3f;

    /// <summary>Level, 0 to 1, up to which a plate counts as gone.</summary>
    const float THIN = 0.05f;

    /// <summary>For each plate: how far it has grown, 0 to 1, and the world time until which it stays off.</summary>
    readonly float[] grown = new float[CELLS], bareUntil = new float[CELLS];

    /// <summary>For each plate: true if it grows back after a hit, false while it grows for the first time.</summary>
    readonly bool[] knocked = new bool[CELLS];

    /// <summary>Place in the world (x, y) and level (z) of each plate, for the shader.</summary>
    readonly Vector4[] crust = new Vector4[CELLS];

    /// <summary>Place of each plate in the den.</summary>
    readonly Vector2[] seedAt = new Vector2[CELLS];

    /// <summary>World time of the last sound of regrowth.</summary>
    float regrowHeard = float.NegativeInfinity;

    /// <summary>How far a plate has grown as it is seen, from 0 to 1.</summary>
    float Level(int i) => Ease.Smooth(grown[i]);

    /// <summary>Whether no plate is left.</summary>
    public bool Bare()
    {
        for (int i = 0; i < CELLS; i++)
            if (Level(i) > THIN) return false;
        return true;
    }

    /// <summary>
    /// Returns how far each plate has grown, for a save; null before the ooze has come out. A plate that is growing for the first
    /// time counts as whole, since it would come back as one that was knocked off.
    /// </summary>
    public float[] CaptureCrust() => Started ? [.. grown.Select((share, i) => knocked[i] ? share : 1)] : null;

    void RestoreCrust(float[] saved)
    {
        for (int i = 0; i < CELLS; i++)
        {
            grown[i] = i < saved?.Length ? Maths.Clamp01(saved[i]) : 1;
            (knocked[i], bareUntil[i]) = (grown[i] < 1, 0);
        }
    }

    void GrowCrust(float dt, float now, float blue)
    {
        float regrow = Maths.Clamp01(1 - blue / BLUE_FROM) / Math.Max(B.saltCrustRegrow, 0.01f);
        for (int i = 0; i < CELLS; i++)
        {
            float from = CRUST_FROM + CRUST_SPREAD * (1 - SEEDS[i].Y / OozeBodyData.HMAX);
            if (knocked[i] ? now < bareUntil[i] || regrow <= 0 : age < from) continue;
            if (knocked[i] && grown[i] <= 0 && !Killed && now - regrowHeard > REGROW_HEARD)
            {
                regrowHeard = now;
                Sfx.At("salt_crust_regrow", Voice);
            }
            grown[i] = Math.Min(grown[i] + (knocked[i] ? regrow : CRUST_GROW) * dt, 1);
        }
    }

    /// <summary>Knocks a plate off; returns how much of it there was. Number −1 is no plate and gives 0.</summary>
    float KnockOff(int cell, float now)
    {
        if (cell < 0) return 0;
        float was = Level(cell);
        (grown[cell], knocked[cell], bareUntil[cell]) = (0, true, now + B.saltCrustDelay);
        return was;
    }

    /// <summary>Returns the number of the plate that a place in the den belongs to.</summary>
    int Nearest(Vector2 p)
    {
        int best = 0;
        for (int i = 1; i < CELLS; i++)
            if (Vector2.DistanceSquared(p, seedAt[i]) < Vector2.DistanceSquared(p, seedAt[best])) best = i;
        return best;
    }
}
