namespace Tarnwel;

/// <summary>The parts of a blown-up titan burn for most of a minute, in a few spots each, and smoke a little longer.</summary>
[NotSaved("тлеющие обломки: догорают за минуту")]
public sealed class WreckSmolder : Component
{
    /// <summary>
    /// A flame on a part's upper edge, unmirrored: its place, and the columns that it is wide to each side (Half).
    /// </summary>
    readonly record struct Spot(float Dx, float Y, int Half, float Seed);

    /// <param name="Life">Seconds for which the part is in flames. It smokes for SMOKE_TAIL seconds more.</param>
    /// <param name="Fire">The flames' picture, which follows the part: builders may drag it far while it burns.</param>
    sealed record Burn(TitanWreckPart Part, float Life, List<Spot> Spots, TitanFire Fire)
    {
        public readonly SmokeColumn Smoke = new(climb: 80 + Part.Half, drift: 45, thin: 3, thick: 9 + Part.Half / 8);

        /// <summary>Seconds until the next puff of smoke.</summary>
        public float SmokeT;

        /// <summary>Falls from 1, the faster the higher the flames; at 0 the next ember flies up.</summary>
        public float EmberT;

        public Vector2 At(Spot spot, float above = 0) => new(Part.X + spot.Dx * Part.Mirror, Part.Lift + spot.Y + above);
    }

    /// <summary>Height of a fire's picture in pixels.</summary>
    const int FIELD_H = 150;

    /// <summary>Pixels by which a fire's picture reaches beyond its part on each side.</summary>
    const int FIELD_MARGIN = 16;

    /// <summary>Shortest and longest time that a part burns, in seconds.</summary>
    const float BURN_MIN = 30, BURN_MAX = 55;

    /// <summary>Seconds of smoke after the flames.</summary>
    const float SMOKE_TAIL = 12;

    /// <summary>Share of the flames' time in which they are full.</summary>
    const float FULL_SHARE = 0.3f;

    /// <summary>Seconds from one puff to the next: while the flames are full, and at the end of the smoke.</summary>
    const float PUFF_FIRST = 0.18f, PUFF_LAST = 0.5f;

    static readonly Color EMBER = new(0.95f, 0.35f, 0.1f);

    readonly List<Burn> burns = [];

    /// <summary>t: seconds since the start. wx: place of the blast.</summary>
    float t, wx;

    /// <summary>Sorting orders of the smoke, behind all parts, and of the flames, in front of them.</summary>
    int back, front;

    /// <summary>Number of titans whose parts still burn or smoke.</summary>
    public static int Live => Scenes.All<WreckSmolder>().Length;

    /// <param name="x">Place of the blast, from which the parts fly.</param>
    public static void Begin(World w, float x, List<TitanWreckPart> parts)
    {
        if (parts.Count == 0) return;
        var smolder = new SceneObject("WreckSmolder", w.Stage).Add<WreckSmolder>();
        (smolder.wx, smolder.back) = (x, parts.Min(static part => part.Spr.Order) - 1);
        smolder.front = parts.Max(static part => part.Spr.Order) + 2;
        foreach (var part in parts)
            if (SpotsOf(part) is { Count: > 0 } spots)
                smolder.burns.Add(new(part, Vary(BURN_MIN, BURN_MAX), spots, smolder.MakeFire(part)));
    }

    TitanFire MakeFire(TitanWreckPart part)
    {
        var fire = TitanFire.Make(Object, front, (int)(2 * part.Half) + 2 * FIELD_MARGIN, FIELD_H);
        fire.Short = true;
        return fire;
    }

    static List<Spot> SpotsOf(TitanWreckPart part)
    {
        const int TRIES = 12;

        // Half the width from which on a part burns in three spots and not in two.
        const int LARGE = 30;

        // Share of the width at each end where nothing burns.
        const float MARGIN = 0.12f;
        List<Spot> spots = [];
        int[] tops = part.Shape.Top;
        for (int i = part.Half > LARGE ? 3 : 2; i > 0 && tops.Length > 0; i--)
            for (int tries = 0; tries < TRIES; tries++)
            {
                int column = (int)(tops.Length * Vary(MARGIN, 1 - MARGIN));
                if (tops[column] < 2) continue;
                float y = Math.Max(tops[column] - SharedRandom.Range(1, 4), 1);
                spots.Add(new(column + 0.5f - part.Half, y, Half: SharedRandom.Range(1, 3), Seed: Vary(0, 100)));
                break;
            }
        return spots;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta, flames = 0;
        t += dt;
        int counted = 0;
        bool alive = false;
        foreach (var burn in burns)
        {
            if (Painter.I is { } painter) burn.Smoke.Draw(painter, dt, back);
            burn.Fire.Tick(dt, visible: true);
            alive |= burn.Smoke.Lingers || burn.Fire.Burning;
            // Falling: the part tips into the titan's shaft, where its fire gets no more fuel. Parts that still fly from the
            // blast (Flying) burn too.
            if (!burn.Part.Lives() || burn.Part.Falling) continue;
            float flame = 1 - Ease.Smooth(Maths.Share(FULL_SHARE * burn.Life, burn.Life, t));
            float smoke = Maths.Clamp01(1 - (t - burn.Life) / SMOKE_TAIL);
            (counted, flames, alive) = (counted + 1, flames + flame, alive || smoke > 0);
            Feed(burn, flame, smoke, dt);
        }
        if (counted > 0) Sfx.Hold(this, "titan_wreck_burn", wx, gain: flames / counted);
        if (!alive) Object.Discard();
    }

    /// <summary>Lets a part burn and smoke for a frame.</summary>
    void Feed(Burn burn, float flame, float smoke, float dt)
    {
        burn.Fire.Follow(burn.Part.X);
        if (flame > 0.02f)
            foreach (var spot in burn.Spots) Flame(burn.Fire, spot, burn.At(spot), flame);
        burn.SmokeT -= dt;
        // A part in the air leaves no column of smoke.
        if (smoke > 0 && burn.SmokeT <= 0 && !burn.Part.Flying)
        {
            burn.SmokeT = Maths.Lerp(PUFF_LAST, PUFF_FIRST, (flame + smoke) / 2);
            burn.Smoke.Add(burn.At(burn.Spots[0], above: 4), life: Vary(5, 7));
        }
        burn.EmberT -= 2.5f * dt * flame;
        if (flame > 0.1f && burn.EmberT <= 0)
        {
            burn.EmberT = 1;
            Ember(burn.At(SharedRandom.Pick(burn.Spots), above: 2));
        }
    }

    void Flame(TitanFire fire, Spot spot, Vector2 at, float flame)
    {
        float flicker = 0.65f + 0.35f * Maths.Perlin(t * 3, spot.Seed);
        bool flares = Maths.Perlin(t * 0.7f, spot.Seed + 7) > 0.7f;
        fire.Heat(at, spot.Half, flicker * (flares ? 16 : 12) * flame + 8);
    }

    void Ember(Vector2 at) => Motes.Emit(at, new(Vary(-20, 20), Vary(20, 60)), life: Vary(0.5f, 1.1f), EMBER, size: 1,
        accel: new(0, -50), drag: 0.6f, twinkle: 10, order: front + 1, unlit: true, floor: 0);
}
