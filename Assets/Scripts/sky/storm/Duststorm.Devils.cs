namespace Tarnwel;

// Small whirlwinds, at most two at once: often in light dust, and now and then in a strong wind.
public partial class Duststorm
{
    /// <summary>Maximum number of whirlwinds at once, and frames of their sheet.</summary>
    const int DEVIL_MAX = 2, DEVIL_FRAMES = 8;

    /// <summary>Whirlwinds are drawn in front of scenery and the low haze, but behind buildings and people.</summary>
    const int ORDER_DEVIL = ORDER_FRONT + 1;

    /// <summary>Seconds in which a whirlwind grows or dies down.</summary>
    const float DEVIL_GROW = 2;

    /// <summary>Seconds between two grains of grit that a whirlwind throws.</summary>
    const float DEVIL_GRIT_GAP = 0.14f;

    /// <summary>
    /// Height in pixels of a whirlwind's picture. While it grows or dies down, that is squeezed to a whole number of pixels.
    /// </summary>
    const float DEVIL_H = 36;

    /// <summary>Pixels beyond the view at which a whirlwind ends.</summary>
    const float DEVIL_EDGE = 200;

    /// <summary>The two strengths of dust between which whirlwinds come often.</summary>
    const float DEVIL_DUST_MIN = 0.15f, DEVIL_DUST_MAX = 0.6f;

    /// <summary>Strength of dust above which there are two at once.</summary>
    const float DEVIL_PAIR_DUST = 0.35f;

    /// <summary>Wind above which one comes now and then, whatever the dust.</summary>
    const float DEVIL_WIND = 0.7f;

    sealed class Devil
    {
        /// <summary>False while the slot is free for a new whirlwind.</summary>
        public bool Busy;
        public float X, Speed;

        /// <summary>Seconds that the whirlwind has lasted, and that it lasts in all.</summary>
        public float Age, Life;

        /// <summary>Frame of its sheet, with its fraction, and frames per second.</summary>
        public float Phase, Fps;

        /// <summary>Phase in radians of the wave in which its speed rises and falls.</summary>
        public float Sway;

        /// <summary>Seconds until it throws the next grain of grit.</summary>
        public float Emit;

        /// <summary>The view around which it wanders, and its direction: −1 or 1.</summary>
        public int View, Dir;
    }

    readonly Devil[] devils = Slots<Devil>(DEVIL_MAX);
    Sprite[] devilArt;

    /// <summary>Seconds until the next whirlwind may rise. They pass only while the weather brings some.</summary>
    float devilWait;

    void Devils(float wind, float dust, float dt)
    {
        bool light = dust is >= DEVIL_DUST_MIN and <= DEVIL_DUST_MAX;
        int wanted = Math.Abs(wind) > DEVIL_WIND ? 1 : 0, busy = 0;
        if (light) wanted = dust > DEVIL_PAIR_DUST ? 2 : 1;
        foreach (var devil in devils)
            if (devil.Busy) busy++;
        if (wanted > 0) devilWait -= dt;
        if (busy < wanted && devilWait <= 0)
        {
            devilWait = light ? Vary(4, 12) : Vary(25, 60);
            Raise(Array.Find(devils, static d => !d.Busy), Maths.Side(wind), dust);
        }
        foreach (var devil in devils)
        {
            if (!devil.Busy) continue;
            devil.Busy = Wander(devil, dt);
            if (devil.Busy) Whirl(devil, dt);
        }
    }

    void Raise(Devil devil, int dir, float dust)
    {
        (devil.Busy, devil.Age, devil.Emit, devil.Life, devil.View) = (true, 0, 0, Vary(10, 22), PickView());
        (devil.X, devil.Dir, devil.Speed) = (AnyX(devil.View, beyond: 0), dir, Vary(30, 70));
        (devil.Phase, devil.Sway) = (Vary(0, DEVIL_FRAMES), Vary(0, 2 * Maths.PI));
        devil.Fps = Maths.Lerp(12, 20, dust / DEVIL_DUST_MAX);
        PuffAt(devil.X, dir, devil.View);
    }

    /// <summary>
    /// Moves a whirlwind. Returns false when it has ended: in a puff when its time is over, without one far from the view.
    /// </summary>
    bool Wander(Devil devil, float dt)
    {
        devil.Age += dt;
        if (devil.Age >= devil.Life)
        {
            PuffAt(devil.X, devil.Dir, devil.View);
            return false;
        }
        devil.Phase += devil.Fps * dt;
        devil.X += devil.Speed * (0.7f + 0.3f * Maths.Sin(0.5f * WorldTime.Now + devil.Sway)) * devil.Dir * dt;
        var view = frames[devil.View = Anchor(devil.View)];
        return Math.Abs(devil.X - view.X) <= view.HalfW + DEVIL_EDGE;
    }

    /// <summary>Draws a whirlwind and the grit that it throws.</summary>
    void Whirl(Devil devil, float dt)
    {
        float strong = Ease.Smooth(Math.Min(devil.Age, devil.Life - devil.Age) / DEVIL_GROW);
        devil.Emit -= dt;
        if (strong > 0.4f && devil.Emit <= 0)
        {
            devil.Emit = DEVIL_GRIT_GAP;
            Vector2 from = new(devil.X + Vary(-7, 7), Vary(0, 4)), thrown = new(Vary(4, 22) * devil.Dir, Vary(18, 52));
            Motes.Emit(from, thrown, life: Vary(0.7f, 1.3f), grit, size: 1, accel: new(0, -12), drag: 0.5f, order: ORDER_DEVIL);
        }
        float high = Math.Max(Maths.Round(DEVIL_H * Maths.Lerp(0.18f, 1, strong)), 4) / DEVIL_H;
        var color = pictureTint.WithAlpha(0.9f * strong);
        Show(Picture(devilArt, devil.Phase), new(devil.X, 0), ORDER_DEVIL, color, flip: devil.Dir < 0, high);
    }
}
