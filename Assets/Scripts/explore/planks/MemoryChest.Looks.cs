namespace Tarnwel;

// The plain chest, the bell and the cryo capsule.
public sealed partial class MemoryChest
{
    /// <summary>Frame of the plain chest at which its deck begins to rise, for as many frames as the plank does.</summary>
    const float DECK_FROM = 34;

    /// <summary>Frames between which the plank rises from the deck, and between which rings of light appear below it.</summary>
    const float RISE_FROM = 40, RISE_TO = 52, RINGS_FROM = 46, RINGS_TO = 56;

    /// <summary>The plain chest's pixels: the height of its deck, how far that rises, and how far the plank does.</summary>
    const float DECK = 17, DECK_RISE = 5, PLANK_RISE = 26;

    /// <summary>Seconds that a ring takes from the deck to the plank.</summary>
    const float RING_TIME = 0.56f;

    static readonly Color CYAN = new Color32(115, 224, 255), CYAN_D = new Color32(40, 120, 170);

    PixelDots rings;

    /// <summary>Whether the bell, which tips aside to open, is tipping back.</summary>
    bool closing;

    void StepPlain(float dt, bool want)
    {
        int frame = Open(dt, want);
        float deck = DECK + Maths.Round(DECK_RISE * Ease.OutBack((t - DECK_FROM) / (RISE_TO - RISE_FROM), 1.4f));
        float risen = Ease.OutBack(Maths.Share(RISE_FROM, RISE_TO, t), 1.1f);
        PutPlank(x: 0, deck - MemoryPlank.PH + Maths.Round(PLANK_RISE * risen), t > RISE_FROM, deck);
        plank.Levitate = frame == LastFrame;

        rings.Begin();
        float alpha = Maths.Share(RINGS_FROM, RINGS_TO, t) * seen;
        if (alpha > 0 && Visible && !Taken && !plank.Flying)
            for (int i = 0; i < 2; i++) Ring(Maths.Repeat(i * 0.5f + WorldTime.Now / RING_TIME, 1), deck, alpha);
        rings.End();
    }

    /// <summary>Draws a ring that widens on its way up, until only its ends are left.</summary>
    /// <param name="way">Share of the way from the deck to the plank.</param>
    void Ring(float way, float deck, float alpha)
    {
        float under = plank.Bottom.Y + plank.Bob - 1, y = deck + Maths.FloorInt(way * Math.Max(under - deck, 1));
        if (y >= under) return;
        int half = Maths.RoundInt(2 * way) + 2;
        var color = Color.Lerp(CYAN, CYAN_D, way).WithAlpha(alpha);
        for (int x = -half; x < half; x++)
            if (way < 0.4f || x == -half || x == half - 1) rings.Put(plank.Bottom.X + x, y, color);
    }

    /// <summary>Moves the bell. Once it has begun to open or to close, it goes all the way.</summary>
    void StepBell(float dt, bool want)
    {
        float was = t;
        if (closing || want || t > 0) t = Math.Min(t + dt / FRAME, closing ? endFrames.Length - 1 : LastFrame);
        Cross(was, closing ? PlankBellKit.CLOSE_FLIP : PlankBellKit.OPEN_FLIP, "plank_bell_flip");
        Cross(was, closing ? PlankBellKit.CLOSE_GEARS : PlankBellKit.OPEN_GEARS, "plank_bell_gears");
        bool done = closing ? t >= endFrames.Length - 1 : t >= LastFrame && !want;
        // After the opening comes the closing, and after that the bell rests.
        if (done) (closing, t) = (!closing && endFrames.Length > 0, 0);

        int frame = Maths.RoundInt(t);
        Show((closing ? endFrames : frames)[frame], resting: !closing && frame == 0, dt);
        int bottom = At(closing ? PlankBellKit.CloseBottom : PlankBellKit.OpenBottom, frame);
        PutPlank(x: 0, bottom, present: true, clipBelow: float.NaN);
        plank.Reachable &= !closing && frame == LastFrame;
    }

    void StepCryo(float dt, bool want)
    {
        if (Taken)
        {
            if (!curled && curlT <= 0 && Visible) Sfx.At("plank_cryo_open", X);
            Show(Curl(dt), curled, dt);
            return;
        }
        float was = t;
        int frame = Open(dt, want);
        Cross(was, PlankCryoKit.HATCH, "plank_cryo_rise");
        Cross(was, PlankCryoKit.THAW, "plank_cryo_thaw", back: "plank_cryo_rise");
        Cross(was, PlankCryoKit.OPEN, "plank_cryo_open", back: "plank_cryo_open");
        PutPlank(x: 0, At(PlankCryoKit.PlankBottom, frame), PlankCryoKit.Present(frame), clipBelow: 0);
        plank.Reachable &= frame == LastFrame;
    }
}
