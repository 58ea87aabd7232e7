namespace Tarnwel;

// How a pilot leaves the titan, whole or wrecked. Out of a wreck he crawls through the eye of its head, and his walker comes to
// fetch him. A is the pilot, "walker" the picture that stands for his empty walker, and "Walker" the real one.
public sealed partial class AstroEscape
{
    /// <summary>Size in pixels of a drawing of the crawl.</summary>
    const int CRAWL_W = 40, CRAWL_H = 18;

    /// <summary>Number of columns at the left of each drawing that lie inside the head and aren't shown.</summary>
    const int CRAWL_CLIP = 8;
    const float CRAWL_FPS = 16;

    /// <summary>Column of his middle in the first drawing and in the last.</summary>
    const float CRAWL_START_MID = 6, CRAWL_END_MID = 27;

    /// <summary>Number of the last drawing in which his hands raise dust, and pixels in front of his middle at which they do.</summary>
    const int CRAWL_DUST_TO = 23;
    const float HANDS_AHEAD = 3;

    /// <summary>Pixels from the meeting place within which the walker stays where it is.</summary>
    const float SEEK_AGAIN = 40;

    TitanWreckPart head;
    Sprite[] crawl;

    /// <summary>World x of the edge of the titan's eye, out of which he crawls.</summary>
    float edge;

    /// <summary>Direction of the crawl; 0 until the head lies.</summary>
    int dir;

    /// <summary>Seconds until the crawling pilot's hands raise dust again.</summary>
    float crawlDustT;

    /// <summary>seek: the empty walker should come to the pilot. seeking: it is on its way.</summary>
    bool seek, seeking;

    /// <summary>Whether the pilot is on foot because his titan was wrecked.</summary>
    public bool TitanLost => seek;

    /// <summary>World x at which the camera should look: that of the head while the pilot is in it, then his own.</summary>
    public float FocusX => phase == Phase.Wait && head.Lives() ? head.X : A?.X ?? 0;

    /// <summary>Whether the head of the wrecked titan lies still or is gone.</summary>
    public bool HeadDown => !head.Lives() || !head.Flying;

    /// <summary>Starts the way out of a wrecked titan's head and back to the walker.</summary>
    public static void Begin(World w, TitanWreckPart head, float walkerX, int walkerFace, int seat)
    {
        var escape = New(w, seat, Phase.Wait);
        escape.Park(walkerX, walkerFace, inHangar: false);
        (escape.head, escape.seek) = (head, true);
        escape.A?.Enter();
        escape.Walker?.Vacate(walkerX, walkerFace);
        escape.A?.Place(walkerX, walkerFace);
        Log.Info($"Космонавт: Титан разбит, пилот в обломке головы; шагоход ждёт в x={Whole(walkerX)}");
        GameTrace.Ev(TRACE, $"в обломке головы, шагоход x={Whole(walkerX)}");
    }

    /// <summary>Sets the first player's pilot free beside a titan that still stands.</summary>
    public static void FromTitan(World w, float x, int face)
    {
        var escape = New(w, seat: 0, Phase.Free);
        escape.walker = ParkedWalker.I;
        escape.Release(x, face);
    }

    /// <summary>Called when the pilot has got into the titan.</summary>
    public void EnteredTitan()
    {
        ParkedWalker.Hide(seat);
        Object.Discard();
    }

    /// <summary>Puts the pilot at the eye of the fallen head.</summary>
    public void Settle()
    {
        if (phase != Phase.Wait || !head.Lives()) return;
        (dir, edge) = (head.Flip ? -1 : 1, head.EyeEdge);
        A.Place(CrawlX(share: 0), dir);
    }

    /// <summary>Lets the pilot crawl out of the fallen head, now that the camera shows it.</summary>
    public void CameraArrived()
    {
        if (phase != Phase.Wait) return;
        if (!head.Lives() || head.Flying)
        {
            Release(A.X, A.Facing);
            return;
        }
        if (dir == 0) Settle();
        Go(Phase.Crawl);
        crawl = CutCrawl();
        (fx.Enabled, fx.FlipX) = (true, dir < 0);
        Log.Info($"Космонавт: выползает из глаза головы в x={Whole(edge)}");
        CrawlStep();
    }

    Sprite[] CutCrawl() => Array.ConvertAll(GlassPaint.Helmet("astro_crawlout", Glass) ?? [], static frame => new Sprite(
        frame.Texture, new(frame.Rect.X + CRAWL_CLIP, frame.Rect.Y, CRAWL_W - CRAWL_CLIP, CRAWL_H), Vector2.Zero));

    /// <summary>Returns the place of his middle after this share of the crawl.</summary>
    float CrawlX(float share) => edge + dir * (Maths.Lerp(CRAWL_START_MID, CRAWL_END_MID, share) - CRAWL_CLIP + 0.5f);

    void CrawlStep()
    {
        int cell = (int)(t * CRAWL_FPS);
        if (cell >= crawl.Length)
        {
            fx.Enabled = false;
            Release(edge + dir * (CRAWL_END_MID - CRAWL_CLIP), dir);
            return;
        }
        A.Place(CrawlX(cell / Math.Max(1f, crawl.Length - 1)), dir);
        (fx.Sprite, fx.Object.Position) = (crawl[cell], new(edge, Astronaut.SnowHeight(A.X, flat: true)));
        if (cell > CRAWL_DUST_TO || (crawlDustT -= Time.Delta) > 0) return;
        crawlDustT = Vary(0.18f, 0.32f);
        w.DragDust(new(A.X + HANDS_AHEAD * dir, 0.5f), -dir, strength: 0.15f);
    }

    /// <summary>
    /// Leads the empty walker to the pilot; returns whether it is on its way. If he comes nearer than the place where it would
    /// stop, it stands still: nobody can climb into a walker that backs away.
    /// </summary>
    bool BringWalker()
    {
        var hero = Walker;
        float x = seeking ? hero.X : walker.X, gap = Math.Max(0, GameConfig.I.titan.walkerMeetGap);
        // Pixels by which the walker is too far from the pilot; below 0 if it is too near.
        float away = Math.Abs(x - A.X) - gap;
        if (!seek || !hero.Vacant || !hero.IsWhole || Secrets.SeatInside(seat) || away <= -1)
        {
            if (seeking) StopSeeking();
            return false;
        }
        if (!seeking)
        {
            if (away < SEEK_AGAIN) return false;
            (seeking, hero.X, hero.VacantWalk, walker.Sprite.Enabled) = (true, x, true, false);
            hero.ShowEmpty();
        }
        hero.AutoTo = A.X + (x > A.X ? gap : -gap);
        if (hero.AutoArrived) StopSeeking();
        return seeking;
    }

    void StopSeeking()
    {
        var hero = Walker;
        (seeking, hero.Vx, hero.AutoTo, hero.VacantWalk) = (false, 0, float.NaN, false);
        hero.Facing = A.X < hero.X ? -1 : 1;
        Park(hero.X, hero.Facing, inHangar: false);
    }
}
