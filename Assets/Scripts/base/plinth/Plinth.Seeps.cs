namespace Tarnwel;

// A dry tree leaks: drops run from the last lit pip of its store.
public partial class Plinth
{
    /// <summary>Grams in a drop.</summary>
    const float SEEP_GRAMS = 0.05f;

    /// <summary>Pixels per second at which a drop starts, and by which it gets faster in each second.</summary>
    const float SEEP_V0 = 2, SEEP_FALL = 14;

    /// <summary>Seconds until the first drop.</summary>
    const float SEEP_WAIT = 0.4f;

    /// <summary>Seconds in which a drop pales.</summary>
    const float SEEP_FADE = 1.1f;

    /// <summary>Speed in pixels per second from which on a drop leaves a streak.</summary>
    const float SEEP_FAST = 7;

    /// <summary>A drop: its place, its speed, and the seconds that it has run.</summary>
    record struct Seep(Vector2 At, float V, float T);

    readonly List<Seep> seeps = new(8);

    /// <summary>Seconds until the next drop.</summary>
    float seepT;

    void DrawSeeps(float dt)
    {
        if (Tree.Lives() && Tree.Capacity > 0 && Tree.Leaking > 0 && Tree.Energy > 0)
        {
            seepT -= dt;
            if (seepT <= 0)
            {
                // About the time in which the tree loses a drop's grams.
                seepT = Math.Max(SEEP_GRAMS / Tree.Leaking, 0.1f) * Vary(0.6f, 1.4f);
                seeps.Add(new(LastPip(), SEEP_V0, 0));
            }
        }
        else seepT = SEEP_WAIT;
        for (int i = seeps.Count - 1; i >= 0; i--) Fall(i, dt);
    }

    /// <summary>Returns where a drop begins: just below the right end of what is lit of the last pip.</summary>
    Vector2 LastPip()
    {
        float held = Math.Min(Tree.Energy, Tree.Capacity);
        int pip = Math.Clamp(Maths.CeilInt(held) - 1, 0, Tree.Capacity - 1);
        float part = Maths.Clamp01(held - pip);
        return GiveRow() + new Vector2(PIP_PITCH * pip + Math.Max(0, PIP * part - 1), -1.5f);
    }

    void Fall(int i, float dt)
    {
        var (at, v, t) = seeps[i];
        v += SEEP_FALL * dt;
        at.Y -= v * dt;
        if (at.Y < Pos.Y - 3)
        {
            seeps.RemoveAt(i);
            return;
        }
        t += dt;
        seeps[i] = new(at, v, t);

        float alpha = 1 - 0.45f * Maths.Clamp01(t / SEEP_FADE);
        var p = Maths.Round(at);
        int order = Band + L_GEAR;
        P.Glow(p + new Vector2(0.5f, 0.5f), 2.5f, PIP_GIVE.WithAlpha(0.3f * alpha), order + 2);
        P.Rect(p, Vector2.One, PIP_GIVE.WithAlpha(alpha), order + 3, unlit: true);
        if (v > SEEP_FAST) P.Rect(p + new Vector2(0, 1), Vector2.One, PIP_GIVE.WithAlpha(0.4f * alpha), order + 3, unlit: true);
    }
}
