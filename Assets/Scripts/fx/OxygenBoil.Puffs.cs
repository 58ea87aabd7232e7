namespace Tarnwel;

// The puffs in flight. Each is a sprite that is used again once it has ended.
public sealed partial class OxygenBoil
{
    const int MAX_PUFFS = 240;

    // For each kind: UP is its first speed upwards in pixels per second, LIFE its seconds.
    // RISE is the speed upwards that it gains per second, FALL the one that it loses.
    // SWAY is the speed with which it sways to and fro, SIDE its greatest speed to the side.
    const float STEAM_UP_MIN = 6, STEAM_UP_MAX = 11, STEAM_LIFE_MIN = 0.9f, STEAM_LIFE_MAX = 1.6f;
    const float STEAM_RISE = 9, STEAM_SWAY = 4;
    const float SPIT_UP_MIN = 26, SPIT_UP_MAX = 44, SPIT_LIFE_MIN = 0.35f, SPIT_LIFE_MAX = 0.6f;
    const float SPIT_FALL = 110, SPIT_SIDE = 22;
    const float BUBBLE_UP_MIN = 9, BUBBLE_UP_MAX = 17, BUBBLE_LIFE_MIN = 1.1f, BUBBLE_LIFE_MAX = 2.4f;
    const float BUBBLE_RISE = 4, BUBBLE_SWAY = 7;

    /// <summary>The wisps of steam: each sheet shows one from its first pixels to its last.</summary>
    static readonly string[] WISPS = ["boil_steam_0", "boil_steam_1", "boil_steam_2"];

    /// <summary>Seconds for which a bubble pops once its life is over.</summary>
    const float POP_TIME = 0.12f;

    /// <summary>Share of the bubbles that is large.</summary>
    const float BIG_SHARE = 0.4f;

    /// <summary>Share of the drops, the puffs of kind Spit, that glint.</summary>
    const float GLINT_SHARE = 0.3f;

    static readonly Color32 STEAM = new(238, 241, 245), STEAM_THIN = new(214, 220, 228), FOAM = new(120, 184, 248),
        GLINT = new(206, 232, 255), BUBBLE = new(140, 196, 252), BUBBLE_PALE = new(176, 218, 255);

    [Lasting(Because.ASSET)] static Sprite drop, ringSmall, ringBig, pop;

    sealed class Puff(SpriteRenderer renderer)
    {
        public readonly SpriteRenderer R = renderer;

        /// <summary>Place and velocity.</summary>
        public Vector2 P, V;
        public float Age, Life;

        /// <summary>Angle that shifts the sway, so that two puffs don't sway together.</summary>
        public float Phase;
        public Kind Is;
        public bool Big;

        /// <summary>The pictures of a wisp of steam; null for other kinds.</summary>
        public Sprite[] Wisp;
        public Color C;
    }

    readonly List<Puff> puffs = [];

    /// <summary>Number of puffs in flight.</summary>
    int live;

    static Sprite Drop => drop.Alive() ?? (drop = Ring("**", "**"));
    static Sprite RingSmall => ringSmall.Alive() ?? (ringSmall = Ring(".###.", "#*oo#", "#ooo#", "#ooo#", ".###."));
    static Sprite RingBig => ringBig.Alive() ?? (ringBig = Ring(
        "..###..", ".#ooo#.", "#o**oo#", "#o*ooo#", "#ooooo#", ".#ooo#.", "..###.."));
    static Sprite Pop => pop.Alive() ?? (pop = Ring(
        "...#...", ".#...#.", ".......", "#.....#", ".......", ".#...#.", "...#..."));

    /// <summary>Paints the picture of a puff, from rows of characters.</summary>
    static Sprite Ring(params string[] rows) => Sprite.Painted("boil", rows.Length, rows.Length, Vector2.Zero, (x, y) =>
        rows[^(y + 1)][x] switch
        {
            '#' => new Color32(209, 219, 230, 217),
            'o' => new Color32(209, 219, 230, 90),
            '*' => new Color32(255, 255, 255),
            _ => default,
        });

    /// <summary>Lets off one puff, for creatures that boil in a way of their own.</summary>
    public void EmitAt(Vector2 at, Kind kind, int order)
    {
        if (live < MAX_PUFFS) Launch(at, kind, layer: null, order);
    }

    void Launch(Vector2 at, Kind kind, string layer, int order)
    {
        var p = Take();
        (p.P, p.Age, p.Is, p.Phase) = (at, 0, kind, Vary(0, 2 * Maths.PI));
        p.Big = kind == Kind.Bubble && SharedRandom.Chance(BIG_SHARE);
        (p.V, p.Life, p.C) = kind switch
        {
            Kind.Bubble => (new Vector2(0, Vary(BUBBLE_UP_MIN, BUBBLE_UP_MAX)), Vary(BUBBLE_LIFE_MIN, BUBBLE_LIFE_MAX),
                SharedRandom.Chance(0.5f) ? BUBBLE : BUBBLE_PALE),
            Kind.Spit => (new(Vary(-SPIT_SIDE, SPIT_SIDE), Vary(SPIT_UP_MIN, SPIT_UP_MAX)), Vary(SPIT_LIFE_MIN, SPIT_LIFE_MAX),
                SharedRandom.Chance(GLINT_SHARE) ? GLINT : FOAM),
            _ => (new(0, Vary(STEAM_UP_MIN, STEAM_UP_MAX)), Vary(STEAM_LIFE_MIN, STEAM_LIFE_MAX),
                SharedRandom.Chance(0.5f) ? STEAM : STEAM_THIN),
        };
        if (kind == Kind.Bubble) p.P.X -= p.Big ? 3 : 2;
        p.Wisp = kind == Kind.Steam ? Tex.Maybe(WISPS[SharedRandom.Range(0, WISPS.Length)]) : null;
        p.R.FlipX = kind == Kind.Steam && SharedRandom.Chance(0.5f);
        p.R.Sprite = kind == Kind.Spit ? Drop : p.Big ? RingBig : RingSmall;
        (p.R.SortingLayer, p.R.Order, p.R.Enabled) = (layer ?? plainLayer, order, true);
        Place(p);
    }

    /// <summary>The sorting layer that a new sprite has.</summary>
    string plainLayer;

    /// <summary>Returns a free puff, or a new one, and counts it as in flight.</summary>
    Puff Take()
    {
        live++;
        foreach (var p in puffs)
            if (!p.R.Enabled) return p;
        puffs.Add(new(Object.AddSprite("OxygenBoilPuff", World.LitMaterial)));
        plainLayer = puffs[^1].R.SortingLayer;
        return puffs[^1];
    }

    /// <summary>Moves all puffs on.</summary>
    void Puffs(float dt)
    {
        if (live == 0) return;
        foreach (var p in puffs)
        {
            if (!p.R.Enabled) continue;
            p.Age += dt;
            if (p.Age >= p.Life + (p.Is == Kind.Bubble ? POP_TIME : 0))
            {
                p.R.Enabled = false;
                live--;
                continue;
            }
            Steer(p, dt);
            p.P += p.V * dt;
            Place(p);
        }
    }

    static void Steer(Puff p, float dt)
    {
        if (p.Is == Kind.Spit) p.V.Y -= SPIT_FALL * dt;
        else if (p.Is == Kind.Steam) p.V = new(Maths.Sin(p.Age * 3 + p.Phase) * STEAM_SWAY, p.V.Y + STEAM_RISE * dt);
        else if (p.Age < p.Life) p.V = new(Maths.Sin(p.Age * 2.2f + p.Phase) * BUBBLE_SWAY, p.V.Y + BUBBLE_RISE * dt);
        else if (p.R.Sprite != Pop) (p.R.Sprite, p.V, p.P) = (Pop, default, p.P - new Vector2(p.Big ? 0 : 1));
    }

    static void Place(Puff p)
    {
        float t = Maths.Clamp01(p.Age / p.Life);
        // A wisp keeps to the grid of the world's pixels, or its threads would flicker.
        p.R.Object.Position = p.Is == Kind.Steam ? new(MathF.Floor(p.P.X), MathF.Floor(p.P.Y)) : p.P;
        if (p.Wisp is { } wisp) p.R.Sprite = wisp[Math.Min((int)(t * wisp.Length), wisp.Length - 1)];
        p.R.Color = p.C.WithAlpha(p.Is switch
        {
            Kind.Spit => Maths.Clamp01((1 - t) / 0.35f),
            Kind.Bubble => t < 1 ? 0.9f : 1 - (p.Age - p.Life) / POP_TIME,
            _ => 1,
        });
    }
}
