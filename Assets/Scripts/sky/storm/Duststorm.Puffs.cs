namespace Tarnwel;

// Low clouds of dust that roll along the ground.
public partial class Duststorm
{
    /// <summary>Maximum number of clouds at once, and the frames of each.</summary>
    const int PUFF_MAX = 7, PUFF_FRAMES = 6;

    /// <summary>Sorting order of clouds that roll in front of the people on the street.</summary>
    const int ORDER_ROLLS = 7201;

    const float PUFF_FPS = 12;

    /// <summary>Pixels that a puff drifts ahead within its sheet. Each frame is drawn back by its drift.</summary>
    const float PUFF_SHEET = 4;

    /// <summary>Pixels beyond the view at which a puff vanishes downwind and comes again upwind.</summary>
    const float PUFF_EDGE = 60;

    /// <summary>Maximum pixels beyond PUFF_EDGE at which a puff comes again.</summary>
    const float PUFF_QUEUE = 120;

    /// <summary>Strength of dust, or of wind, above which puffs come.</summary>
    const float PUFF_DUST = 0.3f, PUFF_WIND = 0.6f;

    sealed class Puff : Actor
    {
        public float X, Speed;

        /// <summary>Frame of its sheet, with its fraction.</summary>
        public float Phase;

        /// <summary>The view through which it rolls, its direction (−1 or 1), and its sorting order.</summary>
        public int View, Dir, Order;
    }

    readonly Puff[] puffs = Slots<Puff>(PUFF_MAX);
    Sprite[] puffArt;

    /// <summary>A random sorting order: behind the people on the street, or in front of them.</summary>
    static int RandomOrder => SharedRandom.Chance(0.5f) ? ORDER_FRONT : ORDER_ROLLS;

    /// <summary>Number of puffs for a wind (aw, 0 to 1) and dust.</summary>
    static int PuffsWanted(float aw, float dust) => aw <= PUFF_WIND && dust <= PUFF_DUST ? 0 :
        Math.Max(1, Maths.RoundInt(PUFF_MAX * Math.Max(Maths.Share(PUFF_DUST, 1, dust), Maths.Share(PUFF_WIND, 1, aw))));

    void Puffs(float wind, float dust, float dt)
    {
        float aw = Math.Abs(wind), thick = 0.6f + 0.4f * Math.Max(dust, aw);
        int way = Maths.Side(wind), wanted = PuffsWanted(aw, dust), count = CountIn(puffs);
        foreach (var puff in puffs)
        {
            if (puff.FillOrLetGo(ref count, wanted))
            {
                puff.View = PickView();
                (puff.X, puff.Dir, puff.Speed) = (AnyX(puff.View, PUFF_EDGE), way, Vary(50, 90));
                (puff.Phase, puff.Order) = (Vary(0, PUFF_FRAMES), RandomOrder);
            }
            if (!puff.TickFade(FADE, dt)) continue;
            if (aw > STILL) puff.Dir = way;
            Roll(puff, way, dt);
            float back = PUFF_SHEET * ((int)puff.Phase % PUFF_FRAMES) / PUFF_FRAMES;
            var at = new Vector2(puff.X - puff.Dir * back, 0);
            Show(Picture(puffArt, puff.Phase), at, puff.Order, pictureTint.WithAlpha(thick * puff.A), puff.Dir < 0);
        }
    }

    /// <summary>
    /// Rolls a puff on. One that has left the view downwind comes back upwind; one that a player has outrun comes back ahead of
    /// him.
    /// </summary>
    void Roll(Puff puff, int way, float dt)
    {
        puff.Phase += PUFF_FPS * dt;
        puff.X += puff.Speed * puff.Dir * dt;
        var view = frames[puff.View = Anchor(puff.View)];
        float edge = view.HalfW + PUFF_EDGE, ahead = (puff.X - view.X) * puff.Dir;
        if (ahead > edge) (puff.Dir, puff.X, puff.Speed) = (way, view.X - (edge + Vary(0, PUFF_QUEUE)) * way, Vary(50, 90));
        else if (ahead < -edge - PUFF_QUEUE) puff.X = view.X + edge * puff.Dir;
    }

    /// <summary>Adds a puff where a whirlwind rises or dies.</summary>
    void PuffAt(float x, int dir, int view)
    {
        if (Array.Find(puffs, static p => !p.Busy) is not { } puff) return;
        (puff.Busy, puff.In, puff.A) = (true, true, 0.5f);
        (puff.X, puff.Dir, puff.Speed) = (x, dir, Vary(40, 70));
        (puff.View, puff.Phase, puff.Order) = (view, Vary(0, PUFF_FRAMES), ORDER_FRONT);
    }
}
