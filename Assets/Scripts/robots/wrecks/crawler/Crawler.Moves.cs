namespace Tarnwel;

// How a crawling wreck moves: it drops, bounces, and crawls in strides towards the base, and away again when it has come near its
// middle.
public partial class Crawler
{
    /// <summary>
    /// Pixels above the robot at which the fall begins; speed upwards and greatest speed sideways, in pixels per second; and
    /// gravity.
    /// </summary>
    const float DROP_LIFT = 10, DROP_KICK = 70, DROP_DRIFT = 20, DROP_GRAVITY = 520;

    /// <summary>The bounce on the ground: pixels, how quickly it dies away per second, and radians per second.</summary>
    const float BOUNCE_UP = 2.5f, BOUNCE_DAMP = 7, BOUNCE_FREQ = 14;

    /// <summary>Seconds that the wreck bounces.</summary>
    const float SETTLE = 0.6f;

    /// <summary>Seconds in which the wreck fades in, cools down, and puts its arm out.</summary>
    const float APPEAR = 0.12f, COOL = 2.5f, ARM_OUT = 0.45f;

    /// <summary>Seconds that the wreck lies stunned, besides the usual pause before a stride.</summary>
    const float COME_TO_MIN = 0.5f, COME_TO_MAX = 1.1f;

    /// <summary>Pixels per second at which the body scrapes hardest.</summary>
    const float DRAG_FULL = 40;

    /// <summary>How quickly the scraping follows the speed, per second, and how quickly the body shakes from it.</summary>
    const float SCRAPE_FOLLOWS = 10, SCRAPE_SHAKES = 24;

    /// <summary>Strength of the scraping, 0 to 1, above which it raises dust.</summary>
    const float DUST_FROM = 0.2f;

    /// <summary>Seconds between two puffs of that dust at the faintest scraping, and how many fewer at the hardest.</summary>
    const float DUST_EVERY = 0.2f, DUST_SOONER = 0.12f;

    /// <summary>Pixels from the base's middle within which the wreck is on neither side.</summary>
    const float IN_THE_MIDDLE = 0.5f;

    /// <summary>Minimum share of the setting crawlerBack by which the wreck crawls away.</summary>
    const float LEAST_BACK = 0.6f;

    /// <summary>Pixels: the body's height above the ground, and its lean, which is 0 at rest and negative backwards.</summary>
    float bodyY, shift;

    /// <summary>Speed of the fall, upwards and sideways.</summary>
    float fallV, driftV;

    /// <summary>Seconds since the wreck landed; −1 in the air.</summary>
    float landT = -1;

    /// <summary>
    /// The stride. crawlU: its progress, 0 to 1 (0 between two). strideFrom: where it began. strideLen, strideTime: its pixels
    /// and its seconds.
    /// </summary>
    float crawlU, strideFrom, strideLen, strideTime;

    /// <summary>Seconds until the next stride, and until the next dust.</summary>
    float pauseT, dustT;

    /// <summary>Place of the hand now, and when the stride began.</summary>
    float handX, handFromX;

    /// <summary>True while the hand holds on to the ground.</summary>
    bool gripped;

    /// <summary>True while the wreck crawls away from the base.</summary>
    bool away;

    /// <summary>Side of the base on which the wreck crawls away, −1 or 1.</summary>
    int awaySide;

    /// <summary>Pixels from the base's middle at which the wreck turns back.</summary>
    float awayTo;

    /// <summary>Starts the fall from the height at which the robot broke.</summary>
    public void Drop(float fromY)
    {
        Face(Heading());
        (bodyY, fallV, driftV) = (fromY + DROP_LIFT, DROP_KICK, Dice.Range(-DROP_DRIFT, DROP_DRIFT));
        (phase, landT, hot, appear) = (Phase.Fall, -1, 1, 0);
        Place();
        Paint();
    }

    void Face(int side)
    {
        Facing = side < 0 ? -1 : 1;
        root.Scale = new(Facing, 1);
        RestHand();
    }

    void RestHand() => (handX, gripped) = (X + kind.HandRest * Facing, true);

    void Fall(float dt)
    {
        appear = Maths.Toward(appear, 1, dt / APPEAR);
        Wane(dt);
        if (landT < 0)
        {
            fallV -= DROP_GRAVITY * dt;
            bodyY += fallV * dt;
            X = World.I.HoldX(X + driftV * dt);
            if (bodyY <= 0 && fallV < 0) Land();
            return;
        }
        landT += dt;
        bodyY = BOUNCE_UP * Maths.Exp(-BOUNCE_DAMP * landT) * Math.Abs(Maths.Sin(BOUNCE_FREQ * landT));
        if (landT >= SETTLE) WakeUp();
    }

    /// <summary>Lets the time for a rescue run down, and the metal cool.</summary>
    void Wane(float dt) => (left, hot) = (left - dt, Maths.Toward(hot, 0, dt / COOL));

    void Land()
    {
        (bodyY, landT, X) = (0, 0, Maths.Round(X));
        World.I.GroundPuff(Pos + new Vector2(0, 2));
        DustBothWays();
    }

    /// <summary>Brings the fallen crawler round: it crawls after a pause.</summary>
    void WakeUp()
    {
        (phase, bodyY) = (Phase.Crawl, 0);
        pauseT = Dice.Range(COME_TO_MIN, COME_TO_MAX) + Dice.Range(0, Math.Max(Cfg.crawlerPause, 0));
        RestHand();
    }

    void Crawl(float dt)
    {
        float before = X;
        Wane(dt);
        expired |= left <= 0;
        armIn = Maths.Toward(armIn, 1, dt / ARM_OUT);
        pipsA = Maths.Toward(pipsA, expired ? 0 : 1, dt / PIPS_FADE);
        if (crawlU > 0) StrideTick(dt);
        else if (expired)
        {
            StartCrumble();
            return;
        }
        else if (armIn >= 1 && (pauseT -= dt) <= 0) StartStride();
        Scrape(dt, X - before);
    }

    /// <summary>
    /// Returns the direction to crawl in, −1 or 1. Here the wreck also turns away from the base when it has come near, and back to
    /// it once it is far enough.
    /// </summary>
    int Heading()
    {
        float off = X - World.I.HomeX, turn = Math.Max(Cfg.crawlerTurn, 0);
        if (!away && Math.Abs(off) <= turn)
        {
            (away, awaySide) = (true, Math.Abs(off) <= IN_THE_MIDDLE ? -Facing : Maths.Side(off));
            awayTo = turn + Math.Max(Cfg.crawlerBack, 0) * Dice.Range(LEAST_BACK, 1);
        }
        if (away && off * awaySide >= awayTo) away = false;
        return away ? awaySide : off > 0 ? -1 : 1;
    }

    void StartStride()
    {
        int side = Heading();
        if (side != Facing) Face(side);
        (strideFrom, strideLen, strideTime) = (X, kind.Step, StrideTime(kind));
        if (gripped) Dust(handX, Facing, strength: 0.2f);
        (gripped, handFromX, crawlU) = (false, handX, JUST_BEGUN);
    }

    void StrideTick(float dt)
    {
        crawlU = Math.Min(crawlU + dt / strideTime, 1);
        (float along, float hand, shift) = StridePose(crawlU, (handFromX - strideFrom) * Facing, strideLen, kind.HandRest);
        handX = strideFrom + hand * Facing;
        if (crawlU < REACH_PART) return;
        if (!gripped)
        {
            gripped = true;
            Dust(handX, Facing, strength: 0.35f);
            Dust(X - hullHalf * Facing, -Facing, strength: 0.6f);
        }
        X = World.I.HoldX(strideFrom + along * Facing);
        if (crawlU >= 1) (crawlU, shift, pauseT) = (0, 0, NextPause());
    }

    /// <summary>Shakes the body and raises dust as it scrapes over the ground.</summary>
    void Scrape(float dt, float dx)
    {
        float k = dt > 0 ? Maths.Clamp01(Math.Abs(dx) / dt / DRAG_FULL) : 0, middle = X + shift * Facing;
        scrapeK = Maths.Lerp(scrapeK, k, Ease.Approach(SCRAPE_FOLLOWS * dt));
        scrapeT += SCRAPE_SHAKES * dt;
        dustT -= dt;
        if (k > DUST_FROM && dustT <= 0)
        {
            dustT = DUST_EVERY - DUST_SOONER * k;
            Dust(middle - hullHalf * Facing, -Facing, 0.8f * k);
        }
        if (dx != 0) Furrow.Scrape(middle - hullHalf + 2, middle + hullHalf - 2);
    }

    static void Dust(float x, int side, float strength) => World.I.DragDust(new(x, 0), side, strength);

    void DustBothWays()
    {
        Dust(X, side: -1, strength: 0.5f);
        Dust(X, side: 1, strength: 0.5f);
    }
}
