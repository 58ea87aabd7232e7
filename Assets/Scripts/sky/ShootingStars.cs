namespace Tarnwel;

/// <summary>
/// On dark, clear nights a shooting star crosses the sky now and then. When and where is left to SharedRandom, not to Dice,
/// because nothing in the game depends on it.
/// </summary>
sealed class ShootingStars(World w)
{
    /// <summary>Pieces of a star's tail, each fainter than the last.</summary>
    const int PARTS = 6;

    /// <summary>Sorting order: in front of the clouds, behind the hills.</summary>
    const int ORDER = -50;

    /// <summary>Daylight below which the wait for a star begins to run, and at which it runs at full speed.</summary>
    const float DUSK = 0.6f, DARK = 0.3f;

    /// <summary>Minimum product of the sky's darkness and clearness, both 0 to 1, at which a star appears.</summary>
    const float DARK_ENOUGH = 0.5f;

    /// <summary>Seconds of a dark and clear sky between two stars.</summary>
    const float WAIT_MIN = 18, WAIT_MAX = 48;

    /// <summary>Seconds for which a star flies.</summary>
    const float LIFE_MIN = 0.55f, LIFE_MAX = 0.9f;

    /// <summary>Pixels per second of a star to either side, and down.</summary>
    const float SPEED_MIN = 160, SPEED_MAX = 260, FALL_MIN = 50, FALL_MAX = 110;

    /// <summary>
    /// Where a star begins: at most this share of half the view's width aside, and between these heights, counted like starFrom.
    /// </summary>
    const float START_ASIDE = 0.8f, START_LOW = 0.45f, START_HIGH = 0.9f;

    /// <summary>Pixels of a star's tail at its faintest, and what its shine adds.</summary>
    const float TAIL = 6, TAIL_MORE = 28;

    /// <summary>Seconds of a dark and clear sky until the next star.</summary>
    float starWait = 15;

    /// <summary>Seconds that the star in the sky has flown; −1 while there is none.</summary>
    float starAge = -1;

    /// <summary>Seconds for which the star flies in all.</summary>
    float starLife;

    /// <summary>
    /// Where the star began: pixels to the side of the view's middle, and height, from 0 in the middle of what a player sees to 1 at
    /// its upper edge.
    /// </summary>
    Vector2 starFrom;

    /// <summary>Pixels per second of the star.</summary>
    Vector2 starVel;
    Action<int, Camera> drawIn;

    /// <summary>Updates the star and draws it.</summary>
    /// <param name="half">Half the width of the view.</param>
    public void Draw(float dt, float half)
    {
        if (starAge < 0) AwaitStar(dt, half);
        else DrawStar(dt);
    }

    void AwaitStar(float dt, float half)
    {
        float dark = Maths.Share(DUSK, DARK, w.Daylight) * StarSky.Clear;
        starWait -= dark * dt;
        if (starWait > 0 || dark < DARK_ENOUGH) return;
        starWait = SharedRandom.Range(WAIT_MIN, WAIT_MAX);
        starAge = 0;
        starLife = SharedRandom.Range(LIFE_MIN, LIFE_MAX);
        starFrom = new(START_ASIDE * SharedRandom.Range(-half, half), SharedRandom.Range(START_LOW, START_HIGH));
        float speed = SharedRandom.Range(SPEED_MIN, SPEED_MAX);
        if (SharedRandom.Value < 0.5f) speed = -speed;
        starVel = new(speed, -SharedRandom.Range(FALL_MIN, FALL_MAX));
    }

    void DrawStar(float dt)
    {
        starAge += dt;
        if (starAge < starLife) World.EachView(drawIn ??= DrawIn);
        else starAge = -1;
    }

    void DrawIn(int seat, Camera eye)
    {
        if (World.SeatInSpace(seat)) return;
        var (middle, half) = w.SeenHeights(seat);
        Paint(new Vector2(eye.Object.Position.X + starFrom.X, middle + starFrom.Y * half) + starVel * starAge,
            shine: Maths.Sin(starAge / starLife * Maths.PI));
    }

    void Paint(Vector2 head, float shine)
    {
        var tail = -Vector2.Normalize(starVel) * (TAIL_MORE * shine + TAIL);
        for (int i = 0; i < PARTS; i++)
        {
            float from = i / (float)PARTS, to = (i + 1) / (float)PARTS;
            Painter.I.PixelLine(head + tail * from, head + tail * to, new(1, 0.97f, 0.9f, 0.9f * shine * (1 - from)), ORDER,
                unlit: true);
        }
        Painter.I.Glow(head, 5 * shine, new(0.8f, 0.9f, 1, 0.5f * shine), ORDER);
    }
}
