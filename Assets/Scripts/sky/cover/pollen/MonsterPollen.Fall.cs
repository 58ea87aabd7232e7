namespace Tarnwel;

// The fall begins with a few large grains in front of the player's eyes, swells, and ebbs again. On nights with a red sky and a
// stronger raid (blood nights) there is a thin one, the minor fall, which melts in the air.
public partial class MonsterPollen
{
    /// <summary>
    /// While a fall has had fewer grains than this, those of the first player's view appear inside it instead of above it.
    /// </summary>
    const int FIRST = 12;

    /// <summary>Share of falling grains that twinkle, after the first ones, which all do.</summary>
    const float TWINKLE_SHARE = 0.3f;

    /// <summary>Twinkles per second of a falling grain.</summary>
    const float TWINKLE_MIN = 1.5f, TWINKLE_MAX = 4;

    /// <summary>
    /// Seconds that the fall has swelled, up to OnsetTime. They run back down while it ebbs; below 0 there is no fall.
    /// </summary>
    float onset = -1;

    /// <summary>Grains that have appeared in this fall. One that begins at full strength counts FIRST already.</summary>
    int spawned;

    /// <summary>Seconds in which the fall reaches its full strength.</summary>
    static float OnsetTime => Math.Max(1, Cfg.pollenOnset);
    bool Falling => onset >= 0;

    /// <summary>Adds this frame's grains. Returns how many fall per second on VIEW_WIDTH pixels, the minor fall not counted.</summary>
    /// <param name="carry">Pixels per second that the wind carries them; above 0 to the right.</param>
    float AddGrains(float dt, float carry)
    {
        bool on = world.PollenFalling && !world.ScreenStopsWorld && World.MostAir > 0.5f;
        // The first grain comes at once.
        if (on && !Falling) (onset, spawned, topDue[0]) = (0, 0, 1);
        else if (on) onset = Math.Min(OnsetTime, onset + dt);
        else if (Falling) onset = Math.Min(onset, OnsetTime) - dt;

        float swell = Falling ? Maths.Pow(Maths.Clamp01(onset / OnsetTime), Math.Max(0.1f, Cfg.pollenCurve)) : 0;
        float rate = Falling ? Math.Max(Math.Max(0, Cfg.pollenFirst), Cfg.pollenRate * swell) : 0;
        float perPixel = (Falling ? rate : MinorRate()) * dt / VIEW_WIDTH;
        for (int v = 0; v < Views.Length && perPixel > 0; v++) AddFlakes(v, FallShareIn(v) * perPixel, carry, dt);
        Refill(rate);
        return rate;
    }

    protected override bool Begin(int view, float x, float y)
    {
        if (!Falling) return Launch(Minor(), x, y);
        var grain = NewFlake();
        if (view == 0 && spawned < FIRST)
        {
            var seen = Views[view];
            x = seen.X + seen.HalfW * Vary(-0.5f, 0.5f);
            y = Math.Max(Top(x) + 20, seen.Y + seen.HalfH * Vary(0.3f, 0.85f));
            grain = grain with { Size = 2, Twinkle = Vary(TWINKLE_MIN, TWINKLE_MAX) };
        }
        if (!FallsAt(x)) return true;
        if (!Launch(grain, x, y)) return false;
        spawned++;
        return true;
    }

    /// <summary>
    /// Grains per second of the thin fall, which begins with the night and ebbs in the last quarter of its time.
    /// </summary>
    float MinorRate()
    {
        if (Cfg.minorOn < 0.5f || !world.BloodNight || world.BloodDecor || !world.IsNight || Falling) return 0;
        float night = world.NightPart, until = Math.Clamp(Cfg.minorUntil, 0.1f, 1);
        float begun = Ease.Smooth(night / 0.06f), left = 1 - Ease.Smooth(Maths.Share(0.75f * until, until, night));
        return Math.Max(0, Cfg.minorRate) * begun * left;
    }

    /// <summary>Makes a grain of the thin fall, which melts before it lands.</summary>
    Flake Minor()
    {
        float lowest = Math.Max(0, Cfg.minorMeltLo), highest = Math.Max(lowest, Cfg.minorMeltHi);
        // The height stays above 0: with 0 the grain would land.
        return NewFlake() with { Size = 1, Front = true, MeltHeight = Vary(lowest, highest) + 1, A = Maths.Clamp01(Cfg.minorAlpha) };
    }

    protected override Flake NewFlake() => new()
    {
        Vy = settings.FallSpeed * Vary(0.7f, 1.3f), Sway = Vary(3, 9), Phase = Vary(0, 10), Carry = 1, A = 1,
        Size = SharedRandom.Chance(BIG_SHARE) ? 2 : 1, Front = SharedRandom.Chance(PASS), Tone = SharedRandom.Range(0, Tones),
        Twinkle = SharedRandom.Chance(TWINKLE_SHARE) ? Vary(TWINKLE_MIN, TWINKLE_MAX) : 0,
    };

    protected override Flake NewThrownFlake() => NewFlake() with { Twinkle = SharedRandom.Chance(0.5f) ? Vary(2, 5) : 0 };
}
