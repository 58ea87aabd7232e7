namespace Tarnwel;

// Low shreds that race across the view in a storm.
public sealed partial class Clouds
{
    /// <summary>Maximum number of scuds at once, and number of their pictures.</summary>
    const int SCUD_COUNT = 5, SCUD_SHAPES = 4;

    const int ORDER_SCUD = -28;

    /// <summary>Share of the camera's movement by which scuds shift on the screen.</summary>
    const float K_SCUD = 0.15f;

    /// <summary>Grey of a scud, 0 to 1.</summary>
    const float TINT_SCUD = 0.92f;

    /// <summary>Lowest and highest flight in pixels above the ground, in a view that is not zoomed.</summary>
    const float SCUD_Y_LO = 140, SCUD_Y_HI = 175;

    /// <summary>Strength of storm or dust, 0 to 1, above which scuds fly.</summary>
    const float SCUD_FROM = 0.3f;

    /// <summary>Pixels per second of a scud in a full wind.</summary>
    const float SCUD_SPEED_MIN = 30, SCUD_SPEED_MAX = 60;

    /// <summary>Pixels per second of a scud in hardly any wind.</summary>
    const float SCUD_SPEED_FLOOR = 20;

    /// <summary>Pixels at either end of its run over which a scud fades.</summary>
    const float SCUD_EDGE = 60;

    /// <summary>Seconds in which a scud appears, and in which it fades when the storm is over.</summary>
    const float SCUD_FADE = 1.2f;

    /// <summary>Seconds of storm or dust until a scud flies again.</summary>
    const float SCUD_WAIT_MIN = 0.5f, SCUD_WAIT_MAX = 7;

    sealed class Scud
    {
        public SpriteRenderer Sr;

        /// <summary>
        /// X: pixels in the scuds' own plane, of which a view shows the part around K_SCUD times its own x. Y: pixels above the
        /// ground. A: opacity.
        /// </summary>
        public float X, Y, A;

        /// <summary>Pixels per second in a full wind, and direction: −1 or 1.</summary>
        public float Speed, Dir;

        /// <summary>Seconds of storm or dust until it flies again.</summary>
        public float Wait;
        public bool Flying;
    }

    readonly Scud[] scuds = new Scud[SCUD_COUNT];
    readonly Sprite[] scudShapes = Shapes("cloud_scud", SCUD_SHAPES);

    void BuildScuds()
    {
        for (int i = 0; i < SCUD_COUNT; i++)
            scuds[i] = new() { Sr = Picture("scud", ORDER_SCUD, Z_STEP * i), Wait = Vary(0, SCUD_WAIT_MAX) };
    }

    void Scuds(float dt, Weather wx, float camX, float halfW)
    {
        bool calm = wx.Storm <= SCUD_FROM && wx.Dust <= SCUD_FROM;
        float middle = K_SCUD * camX;
        foreach (var scud in scuds)
        {
            if (!scud.Flying && !calm && (scud.Wait -= dt) <= 0) Launch(scud, wx.WindNow, middle, halfW);
            if (!scud.Flying) continue;
            scud.X += scud.Dir * Math.Max(Math.Abs(wx.WindNow) * scud.Speed, SCUD_SPEED_FLOOR) * dt;
            float inside = Edge(scud.Sr, halfW) - Math.Abs(scud.X - middle);
            if (inside < 0) (scud.Flying, scud.Wait) = (false, Vary(SCUD_WAIT_MIN, SCUD_WAIT_MAX));
            scud.A = Maths.Toward(scud.A, calm ? 0 : 1, dt / SCUD_FADE);
            float alpha = Maths.Clamp01(inside / SCUD_EDGE) * scud.A;
            (scud.Sr.Enabled, scud.Sr.Color) = (alpha > FAINT, Shade(TINT_SCUD, wx.Flash * FLASH_PUFF, alpha));
        }
    }

    void Launch(Scud scud, float wind, float middle, float halfW)
    {
        (scud.Flying, scud.A, scud.Dir) = (true, 0, wind < 0 ? -1 : 1);
        (scud.Sr.Sprite, scud.Sr.FlipX) = (scudShapes[SharedRandom.Range(0, SCUD_SHAPES)], wind < 0);
        (scud.Y, scud.Speed) = (Vary(SCUD_Y_LO, SCUD_Y_HI), Vary(SCUD_SPEED_MIN, SCUD_SPEED_MAX));
        scud.X = middle - scud.Dir * Edge(scud.Sr, halfW);
    }
}
