namespace Tarnwel;

// The dune is painted column by column: a long slope to the left of its crest, a steep one in shadow to the right.
public sealed partial class DuneTrap
{
    /// <summary>Pixels: the dune's width and half of that, its full height, and the height of its picture.</summary>
    const int W = 60, HALF = W / 2, H = 18, ROWS = 20;

    /// <summary>Column of the dune's crest.</summary>
    const float CREST = 0.62f * W;

    /// <summary>Powers that bend the long slope and the steep one; 1 is the usual curve.</summary>
    const float WINDWARD_CURVE = 1.4f, LEE_CURVE = 1.3f;

    /// <summary>Low rims that the blown-away dune leaves: their height, and both their spread and their distance from its ends.</summary>
    const float RIM_H = 2.2f, RIM_AT = 4;

    /// <summary>Maximum number of grains in the air.</summary>
    const int GRAINS = 160;

    /// <summary>The air's drag on the grains, and the pixels per second squared by which they fall.</summary>
    const float GRAIN_DRAG = 1.6f, GRAIN_G = 90;

    /// <summary>What a dune is heaped up of. Crest is the colour of its lit surface, not of the low rims.</summary>
    sealed record Heap(Color32 Crest, Color32 Light, Color32 Body, Color32 Dark, Color32 Deep);

    static readonly Heap
        SAND = new(new(222, 196, 166), new(212, 186, 156), new(198, 170, 140), new(180, 150, 122), new(172, 140, 112)),
        SNOW = new(new(246, 251, 255), new(230, 239, 249), new(212, 225, 241), new(150, 172, 212), new(118, 140, 188)),
        EARTH = new(new(132, 160, 70), new(128, 106, 82), new(112, 90, 72), new(78, 62, 56), new(62, 49, 46));

    struct Grain
    {
        public Vector2 Pos, Vel;
        public float Age, Life;
    }

    /// <summary>The height of each column in pixels.</summary>
    readonly float[] hs = new float[W];
    readonly Grain[] grains = new Grain[GRAINS];
    Heap heap = SAND;

    /// <summary>Index of the grain that flies next. When all are in the air, that is the oldest.</summary>
    int gnext;
    bool grainsFly;
    Texture tex;

    void MakeDune()
    {
        var dune = Sprite.Painted("dune", W, ROWS, default, new Color32[W * ROWS]);
        OwnedAssets.Hold(Object, dune, tex = dune.Texture);
        Object.AddSprite("dune", World.LitMaterial, Band + L_GEAR, dune, new(-HALF, 0));
        Profile(LAYERS, hs);
        heap = HeapHere();
        Paint();
    }

    /// <summary>Where it snows, the dune is of snow until the thaw comes, and then of the earth that was in it.</summary>
    Heap HeapHere() =>
        !GameConfig.I.weather.Snowy ? SAND : World.I.Alive() is { } w && w.ThawAt(X) > 0.5f ? EARTH : SNOW;

    void FollowThaw()
    {
        var now = HeapHere();
        if (ReferenceEquals(now, heap)) return;
        heap = now;
        Paint();
    }

    /// <summary>Whether a column lies on the steep side, past the crest.</summary>
    static bool Lee(int column) => column > CREST;

    /// <summary>Writes the height of each column of a dune that has this many layers left; without any, only the rims stay.</summary>
    static void Profile(int layers, float[] heights)
    {
        for (int i = 0; i < W; i++)
        {
            float at = i + 0.5f, shape = Lee(i)
                ? Maths.Pow(1 - (at - CREST) / (W - CREST), LEE_CURVE)
                : Maths.Pow(Maths.Sin(at / CREST * MathF.PI / 2), WINDWARD_CURVE);
            heights[i] = layers > 0 ? layers * H / LAYERS * shape : Rim(i) + Rim(W - 1 - i);
        }

        static float Rim(int fromEnd) => RIM_H * Maths.Exp(-(fromEnd - RIM_AT) * (fromEnd - RIM_AT) / (RIM_AT * RIM_AT));
    }

    void Paint()
    {
        var pixels = tex.Pixels;
        pixels.Clear();
        for (int i = 0; i < W; i++)
            for (int j = 0, n = Math.Min(Maths.RoundInt(hs[i]), ROWS - 1); j < n; j++)
                pixels[j * W + i] = SandAt(i, j, n - 1 - j);
        tex.Apply();
    }

    Color32 SandAt(int column, int row, int depth)
    {
        if (Lee(column)) return depth == 0 ? heap.Body : row <= 1 ? heap.Deep : heap.Dark;
        bool ripple = depth is (3 or 7) && row >= 1 && row + depth >= 6 && (column + depth) % 6 <= 2;
        return ripple ? heap.Dark : depth == 0 ? heap.Crest : depth < 3 ? heap.Light : heap.Body;
    }

    void Spill(Vector2 at, int dir)
    {
        for (int i = 0; i < 2; i++, gnext = (gnext + 1) % GRAINS)
            grains[gnext] = new()
            {
                Pos = at + new Vector2(Vary(-0.5f, 0.5f), 0),
                Vel = new(Vary(40f, 110f) * dir, Vary(15f, 60f)),
                Life = Vary(0.5f, 1.1f),
            };
        grainsFly = true;
    }

    void Grains(float dt)
    {
        if (!grainsFly) return;
        grainsFly = false;
        foreach (ref var g in grains.AsSpan())
        {
            if ((g.Age += dt) >= g.Life) continue;
            grainsFly = true;
            g.Pos = new(g.Pos.X + g.Vel.X * dt, Math.Max(g.Pos.Y + g.Vel.Y * dt, 0));
            g.Vel = new(g.Vel.X * Maths.Exp(-GRAIN_DRAG * dt), g.Vel.Y - GRAIN_G * dt);
            var color = (g.Age / g.Life) switch { < 0.4f => heap.Light, < 0.75f => heap.Body, _ => heap.Dark };
            P?.Rect(new(Maths.FloorInt(g.Pos.X), Maths.FloorInt(g.Pos.Y)), Vector2.One, color, Band + L_GEAR + 1);
        }
    }
}
