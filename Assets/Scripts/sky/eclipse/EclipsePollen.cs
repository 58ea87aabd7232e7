namespace Tarnwel;

/// <summary>Glinting grains that seep from the planet's rift and sink down the sky. One mesh draws them all.</summary>
sealed class EclipsePollen
{
    /// <summary>Number of grains, and rectangles for each of them: a dot and four rays.</summary>
    const int POLLEN = 240, QUADS = 5;

    /// <summary>Sorting order of the grains.</summary>
    const int POLLEN_ORDER = -22;

    /// <summary>New grains per second.</summary>
    const float POLLEN_RATE = 4.5f;

    /// <summary>Maximum number of grains that can be due at once.</summary>
    const float MOST_DUE = 4;

    /// <summary>The sky's pixels per second at which a new grain drifts sideways: to the rift's side, and at random.</summary>
    const float POLLEN_AXIS = 0.9f, POLLEN_SPREAD = 0.8f;

    /// <summary>The sky's pixels per second at which a new grain rises.</summary>
    const float POLLEN_UP_MIN = -1, POLLEN_UP_MAX = 2.5f;

    /// <summary>The sky's pixels per second squared by which a grain's fall speeds up.</summary>
    const float POLLEN_FALL = 0.22f;

    /// <summary>Seconds that a grain lasts, and in which it fades in.</summary>
    const float POLLEN_LIFE = 120, POLLEN_IN = 4;

    /// <summary>Opacity of a grain, and the opacity below which it isn't drawn.</summary>
    const float OPACITY = 0.2f, FAINT = 0.01f;

    /// <summary>Seconds between two glints of a grain, and of one glint.</summary>
    const float GLINT_GAP_MIN = 0.8f, GLINT_GAP_MAX = 2.5f, GLINT_LEN = 0.45f;

    /// <summary>Strength of a glint, 0 to 1, from which on it has rays.</summary>
    const float GLINT_RAY_FROM = 0.35f;

    /// <summary>Opacity of the rays, as a share of the grain's.</summary>
    const float GLINT_RAY_A = 0.85f;

    static readonly Color[] RASPBERRY = [new(0.85f, 0, 0.42f), new(0.95f, 0.04f, 0.5f), new(0.68f, 0, 0.34f)];
    static readonly Color GLINT = new(1, 0.3f, 0.65f);
    static readonly Vector2[] RAYS = [new(-1, 0), new(1, 0), new(0, -1), new(0, 1)];

    struct Grain
    {
        /// <summary>Place in shares of the view, from its upper left; speed in the sky's pixels per second, y up.</summary>
        public Vector2 Pos, Vel;

        /// <summary>The world's time at which the grain's current or next glint begins.</summary>
        public float Glint;

        /// <summary>Age: seconds. Phase: radians by which its flicker is ahead.</summary>
        public float Age, Phase;

        /// <summary>Number of the grain's colour in <see cref="RASPBERRY"/>.</summary>
        public int Col;

        /// <summary>Whether the grain exists; false for a free place in the list.</summary>
        public bool On;
    }

    readonly Grain[] grains = new Grain[POLLEN];
    readonly Vector3[] corners = new Vector3[POLLEN * QUADS * 4];
    readonly Color32[] colors = new Color32[POLLEN * QUADS * 4];
    readonly Mesh mesh = new() { Name = "EclipsePollen" };
    readonly MeshRenderer renderer;

    /// <summary>Corners that this frame has filled.</summary>
    int used;

    /// <summary>Grains that are due.</summary>
    float due;

    /// <summary>Number of grains that were drawn for the last view.</summary>
    public int DrawnCount { get; private set; }

    public EclipsePollen(SceneObject planet, Material unlit)
    {
        var material = new Material(unlit, "EclipsePollen") { MainTexture = PixelSparks.Pixel(default).Texture };
        renderer = new SceneObject("pollen", planet).Add<MeshRenderer>();
        (renderer.Mesh, renderer.Material, renderer.Order, renderer.Enabled) = (mesh, material, POLLEN_ORDER, false);
        SunShafts.Clear(renderer.Object);   // lets the sun's rays through
        OwnedAssets.Hold(planet, mesh, material);

        int[] triangles = [0, 1, 2, 0, 2, 3];
        mesh.SetPositions(corners);
        mesh.SetUv(0, Enumerable.Repeat(new Vector2(0.5f), corners.Length).ToArray());
        mesh.SetIndices(Enumerable.Range(0, POLLEN * QUADS * 6).Select(i => i / 6 * 4 + triangles[i % 6]).ToArray());
    }

    public void Hide() => (renderer.Enabled, DrawnCount) = (false, 0);

    /// <summary>Draws the grains for a view.</summary>
    /// <param name="strength">Factor of all grains' opacity; 0 hides them.</param>
    /// <param name="planet">Place of the planet's middle in the world.</param>
    /// <param name="axis">Direction from the planet's middle towards its rift.</param>
    /// <param name="step">True if the grains move on; false if they are only drawn for another view.</param>
    public void Show(float strength, in SkySpan view, Vector2 planet, Vector2 axis, bool step)
    {
        if (strength <= 0.003f || !renderer.Enabled && !step)
        {
            Hide();
            return;
        }
        if (step) Fall(view, planet, axis, Time.Delta);
        (used, DrawnCount, renderer.Enabled) = (0, 0, true);
        foreach (ref readonly var grain in grains.AsSpan())
            if (grain.On) Draw(grain, strength, view, planet);
        mesh.SetPositions(corners);
        mesh.SetColors(colors);
        mesh.IndexCount = used / 4 * 6;
        mesh.MeasureBounds();
    }

    /// <summary>Moves the grains on, and lets those that are due seep out of the rift.</summary>
    void Fall(in SkySpan view, Vector2 planet, Vector2 axis, float dt)
    {
        due = Math.Min(due + POLLEN_RATE * dt, MOST_DUE);
        foreach (ref var grain in grains.AsSpan())
        {
            // The stream is already flowing when it is first seen.
            bool first = !renderer.Enabled;
            if (first || !grain.On && due >= 1)
            {
                grain = Spawn(view, planet, axis);
                due = first ? 0 : due - 1;
            }
            if (grain.On) Step(ref grain, first ? Vary(0, POLLEN / POLLEN_RATE) : dt, view);
            if (WorldTime.Now > grain.Glint + GLINT_LEN) grain.Glint = WorldTime.Now + Vary(GLINT_GAP_MIN, GLINT_GAP_MAX);
        }
    }

    static Grain Spawn(in SkySpan view, Vector2 planet, Vector2 axis)
    {
        // From the planet's middle, in radii of the planet.
        var inRift = Vary(0.3f, 0.9f) * axis + Vary(-0.45f, 0.45f) * new Vector2(-axis.Y, axis.X);
        float aside = axis.X * Vary(0.3f, 1) * POLLEN_AXIS + Vary(-POLLEN_SPREAD, POLLEN_SPREAD);
        return new()
        {
            Pos = view.ToSky(planet + inRift * OmenKit.NEAR_R * view.Pixel),
            Vel = new(aside, Vary(POLLEN_UP_MIN, POLLEN_UP_MAX)),
            Phase = Vary(0, MathF.Tau),
            Glint = WorldTime.Now + Vary(0, GLINT_GAP_MAX),
            Col = SharedRandom.Range(0, RASPBERRY.Length),
            On = true,
        };
    }

    static void Step(ref Grain g, float dt, in SkySpan view)
    {
        g.Pos += new Vector2(g.Vel.X, POLLEN_FALL * dt / 2 - g.Vel.Y) * dt * view.Pixel / view.Size;
        g.Vel.Y -= POLLEN_FALL * dt;
        g.Age += dt;
        g.On = g.Pos is { Y: <= 1.05f, X: >= -0.5f and <= 1.5f } && g.Age <= POLLEN_LIFE;
    }

    void Draw(in Grain g, float strength, in SkySpan view, Vector2 planet)
    {
        float shine = strength * OPACITY * Ease.Smooth(g.Age / POLLEN_IN) * (1 - Ease.Smooth(g.Age / POLLEN_LIFE));
        float glint = Maths.Sin(Maths.Clamp01((WorldTime.Now - g.Glint) / GLINT_LEN) * Maths.PI);
        float alpha = shine * (0.75f + 0.25f * Math.Max(Maths.Sin(2.6f * WorldTime.Now + g.Phase), glint));
        var at = view.ToWorld(g.Pos);
        if (alpha < FAINT || World.I.Lives() && World.I.BehindFarPlans(at.X + view.Pixel / 2, at.Y + view.Pixel / 2)) return;

        // The mesh is a child of the planet, and measured in its pixels.
        at = (at - planet) / view.Pixel;
        Dot(at, Color.Lerp(RASPBERRY[g.Col], GLINT, glint), alpha);
        DrawnCount++;
        float rays = shine * Maths.Share(GLINT_RAY_FROM, 1, glint) * GLINT_RAY_A;
        if (rays < FAINT) return;
        foreach (var ray in RAYS) Dot(at + ray, RASPBERRY[g.Col], rays);
    }

    void Dot(Vector2 at, Color color, float alpha)
    {
        colors.AsSpan(used, 4).Fill((Color32)color.WithAlpha(Math.Min(alpha, 1)));
        corners[used++] = new(at.X, at.Y, 0);
        corners[used++] = new(at.X, at.Y + 1, 0);
        corners[used++] = new(at.X + 1, at.Y + 1, 0);
        corners[used++] = new(at.X + 1, at.Y, 0);
    }
}
