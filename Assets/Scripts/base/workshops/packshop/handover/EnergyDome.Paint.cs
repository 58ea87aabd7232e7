namespace Tarnwel;

// Moving light on the glass: two streaks that draw the rim, a glint that runs along it, and ripples where something hits.
public sealed partial class EnergyDome
{
    /// <summary>
    /// Shares of the dome's rise at which the glass begins to show, the streaks meet at the top, and their flash is over.
    /// </summary>
    const float GLASS_FROM = 0.55f, STREAKS_MEET = 0.75f, FLASH_END = 0.95f;

    /// <summary>Seconds from one glint to the next, and seconds in which a glint runs along the rim.</summary>
    const float GLINT_PERIOD = 6, GLINT_RUN = 3;

    /// <summary>Seconds in which the lights at the dome's feet come on.</summary>
    const float FEET_RISE = 0.2f;

    /// <summary>Seconds that a ripple lasts, and seconds in which no other may begin near it.</summary>
    const float RIPPLE_LIFE = 0.6f, RIPPLE_FRESH = 0.5f;

    /// <summary>Pixels of the rim from a fresh ripple within which no other may begin.</summary>
    const int RIPPLE_APART = 19;

    /// <summary>Pixels that a ripple reaches to each side at first, and pixels that it gains.</summary>
    const int RIPPLE_FIRST = 4, RIPPLE_SPREAD = 14;

    /// <summary>Lengths in pixels of a streak's bright head and of the glint.</summary>
    const int STREAK_HEAD = 3, GLINT_LENGTH = 10;

    /// <summary>Specks of light that fly off when the dome falls, and when something hits it.</summary>
    const int FALL_MOTES = 48, BUMP_MOTES = 3;

    static readonly Color GLINT = new Color32(226, 246, 255), ENERGY_HI = new Color32(160, 236, 255);
    static readonly Color GLOW = new(0, 0.76f, 1), APEX = new(0.6f, 0.9f, 1);
    static readonly Vector2 PIXEL_MIDDLE = new(0.5f);

    /// <summary>Ripples: the pixel of the rim in their middle, and their age in seconds.</summary>
    readonly List<(int Index, float Age)> ripples = [];

    /// <summary>Seconds by which glints and the lights at the feet are timed.</summary>
    float clock;

    /// <summary>Makes a ripple on the side from which a blow comes.</summary>
    /// <param name="from">Any x on that side.</param>
    /// <param name="y">Height of the blow in the world.</param>
    public void Knock(float from, float y) => Bump(new(X + Maths.Side(from - X) * rx, y));

    /// <summary>Makes a ripple at the point of the rim that is nearest to a hit.</summary>
    public void Bump(Vector2 at)
    {
        var local = at - At(default);
        int nearest = 0;
        for (int k = 1; k < path.Count; k++)
            if ((path[k] - local).LengthSquared() < (path[nearest] - local).LengthSquared()) nearest = k;
        foreach (var (index, age) in ripples)
            if (Math.Abs(index - nearest) <= RIPPLE_APART && age < RIPPLE_FRESH) return;
        ripples.Add((nearest, 0));
        for (int i = 0; i < BUMP_MOTES; i++)
            Motes.Emit(At(path[nearest]), new(Vary(-20, 20), Vary(5, 30)), life: Vary(0.25f, 0.4f), ENERGY_HI, size: 1,
                accel: new(0, -200), drag: 1, twinkle: 18, order: order + 1, unlit: true);
    }

    void Scatter()
    {
        for (int i = 0; i < FALL_MOTES; i++)
            Motes.Emit(At(SharedRandom.Pick(path)), new(Vary(-3, 3), Vary(8, 18)), life: Vary(0.8f, 1.5f),
                ENERGY_HI.WithAlpha(0.7f), size: 1, twinkle: 6, order: order + 1, unlit: true);
    }

    void AgeRipples(float dt)
    {
        for (int i = ripples.Count - 1; i >= 0; i--)
            if (ripples[i].Age + dt > RIPPLE_LIFE) ripples.RemoveAt(i);
            else ripples[i] = (ripples[i].Index, ripples[i].Age + dt);
    }

    void Paint()
    {
        float visible = IsDown ? 0 : Maths.Clamp01(GameConfig.I.pack.workshopDome);
        // While the dome falls, t counts down.
        float glass = falling ? Ease.Smooth(t / FALL) : rising ? Ease.Smooth(Maths.Share(GLASS_FROM, 1, t / RISE)) : 1;
        sr.Enabled = visible > 0 && glass > 0.01f;
        if (visible <= 0) return;
        sr.Color = Color.White.WithAlpha(visible * glass);
        if (rising) PaintStreaks(visible, 1 - glass);
        PaintFeet(visible * (rising ? Maths.Clamp01(t / FEET_RISE) : glass));
        if (glass < 0.99f || falling) return;
        PaintGlint(visible);
        foreach (var (index, age) in ripples) PaintRipple(index, age / RIPPLE_LIFE, visible);
    }

    void PaintStreaks(float visible, float strength)
    {
        float risen = t / RISE;
        int count = path.Count, top = count / 2, length = Maths.RoundInt(Ease.Smooth(risen / STREAKS_MEET) * (top + 1));
        Color trail = ((Color)RIM).WithAlpha(0.55f * visible * strength), head = ENERGY_HI.WithAlpha(0.9f * visible * strength);
        for (int k = 0; k < length; k++)
        {
            Dot(k, k < length - STREAK_HEAD ? trail : head);
            Dot(count - 1 - k, k < length - STREAK_HEAD ? trail : head);
        }
        if (length > 0 && length < top)
        {
            Shine(length - 1, radius: 5, GLOW.WithAlpha(0.5f * visible));
            Shine(count - length, radius: 5, GLOW.WithAlpha(0.5f * visible));
        }
        if (risen is >= STREAKS_MEET and < FLASH_END)
            Shine(top, radius: 12, APEX.WithAlpha(0.6f * visible * (1 - Maths.Share(STREAKS_MEET, FLASH_END, risen))));
    }

    void PaintFeet(float alpha)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            var foot = At(new(side * rx, 0));
            float pulse = 0.25f + 0.15f * Maths.Sin(clock * 2.4f + side);
            Painter.I.Rect(foot, Vector2.One, ENERGY_HI.WithAlpha(alpha), order + 1, unlit: true);
            Painter.I.Glow(foot + new Vector2(0.5f, 1), radius: 4, GLOW.WithAlpha(alpha * pulse), order + 1);
        }
    }

    void PaintGlint(float visible)
    {
        float run = Maths.Repeat(clock, GLINT_PERIOD) / GLINT_RUN;
        if (run >= 1) return;
        int head = Maths.RoundInt(run * path.Count);
        for (int i = 0; i < GLINT_LENGTH; i++) Dot(head - i, GLINT.WithAlpha(0.45f * visible * (1 - i / (float)GLINT_LENGTH)));
    }

    void PaintRipple(int index, float done, float visible)
    {
        int half = Maths.RoundInt(RIPPLE_FIRST + RIPPLE_SPREAD * done);
        for (int i = -half; i <= half; i++)
            Dot(index + i, ENERGY_HI.WithAlpha(visible * (1 - done) * (1 - Math.Abs(i) / (half + 1f))));
    }

    void Dot(int index, Color color)
    {
        if (index >= 0 && index < path.Count) Painter.I.Rect(At(path[index]), Vector2.One, color, order + 1, unlit: true);
    }

    void Shine(int index, float radius, Color color) => Painter.I.Glow(At(path[index]) + PIXEL_MIDDLE, radius, color, order + 1);
}
