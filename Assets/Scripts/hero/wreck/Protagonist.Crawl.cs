namespace Tarnwel;

// How a walker's wreck crawls: its arm reaches out, grips the ground, and pulls the hull after it.
public partial class Protagonist
{
    /// <summary>Pixels of one stride.</summary>
    const float CRAWL_STRIDE = 21;

    /// <summary>Pixels up to which a way is too short for a stride.</summary>
    const float NO_STRIDE = 0.5f;

    /// <summary>Minimum and maximum seconds of a whole stride.</summary>
    const float CYCLE_MIN = 0.3f, CYCLE_MAX = 1.6f;

    /// <summary>Share of a stride in which the arm reaches out.</summary>
    const float REACH_PART = 0.42f;

    /// <summary>Pixels by which the hand rises while the arm reaches out.</summary>
    const float REACH_ARC = 14;

    /// <summary>Pixels ahead at which the hand rests.</summary>
    const float HAND_REST = 20;

    /// <summary>Height at which the hand grips the ground.</summary>
    const float HAND_LOW = -1.5f;

    /// <summary>Pixels by which the hull leans back before it is pulled.</summary>
    const float WIND_BACK = 1.5f;

    /// <summary>Share of a stride by which the hull is pulled too far, before it settles back.</summary>
    const float PULL_OVERSHOOT = 0.06f;

    /// <summary>Maximum pixels by which the scraping hull judders.</summary>
    const float SCRAPE_AMP = 0.6f;

    /// <summary>Pixels per second from which on the hull scrapes hardest.</summary>
    const float DRAG_FULL = 90;

    /// <summary>Share of the stride that is done, 0 between strides; and the hull's speed in pixels per second.</summary>
    float crawlU, crawlVel;

    /// <summary>The stride: where it began (x), its pixels, and its seconds.</summary>
    float strideFrom, strideLen, strideTime;

    /// <summary>Places: where the hand is, and where it reached out from.</summary>
    Vector2 armHand, armHandFrom;

    /// <summary>Place on the ground that the hand grips.</summary>
    float armGripX;
    bool armGripped;

    /// <summary>
    /// dragPush: strength from 0 to 1 with which the hull scrapes along the ground. dragShake: pixels by which it judders.
    /// dragShakeT: place in the noise that makes it judder. dragDustT: seconds until the next dust.
    /// </summary>
    float dragPush, dragShake, dragShakeT, dragDustT;

    /// <summary>Seconds of a whole stride.</summary>
    static float CrawlCycle => Math.Clamp(CRAWL_STRIDE / Math.Max(Boost.crawlSpeed, 1), CYCLE_MIN, CYCLE_MAX);

    /// <summary>Place that the camera follows while the wreck crawls. It moves evenly; the hull is pulled by jerks.</summary>
    public float CrawlCamX => crawlU > 0 ? strideFrom + crawlU * strideLen * Facing : X;

    /// <summary>Pixels per second at which a wreck crawls.</summary>
    public static float CrawlPace => CRAWL_STRIDE / CrawlCycle;

    Vector2 HandAtRest => new(X + HAND_REST * Facing, HAND_LOW);

    void RestHand()
    {
        armHand = HandAtRest;
        armGripX = armHand.X;
        armGripped = true;
    }

    void Crawl(float dt, World w)
    {
        // The pilot sits in the titan, and nobody is left to crawl.
        if (PilotAway)
        {
            Vanish(dt, w);
            return;
        }
        // A wreck that is hit while the base takes it in is half faded already.
        fade = Maths.Toward(fade, 1, dt / DOCK_FADE);
        if (lying)
        {
            LieTick(dt, w);
            return;
        }
        int want = Halt.WorldPaused ? 0 : MathF.Sign(Ctl.Axis(withMouse: true, through: false));
        Advance(dt, w, want, CrawlTarget(w, want));
        // A secret room may lie behind the base. No gate takes in a wreck that is inside it.
        if (Secrets.SeatInside(SeatNo)) return;
        var gate = BaseGate(w);
        if (Math.Abs(X - BaseX(w)) <= DockReach(w) && (gate == null || gate.Ready)) Enter(Life.Docking);
    }

    /// <summary>
    /// Returns the place at which the way ends for the wreck: at a room's wall, at water, at the map's edge or at the pen's rubble.
    /// Outside rooms it is NaN if the way ends farther off than a stride.
    /// </summary>
    float CrawlTarget(World w, int want)
    {
        // The hull is pulled this much too far before it settles back.
        const float SHORT = PULL_OVERSHOOT * CRAWL_STRIDE;
        if (want == 0) return float.NaN;
        float far = X + (CRAWL_STRIDE + SHORT) * want, end = Wade(w.HoldX(far));
        if (Secrets.SeatRoom(SeatNo, out float lo, out float hi)) end = want > 0 ? hi : lo;
        else if (end == far) return float.NaN;
        end -= SHORT * want;
        return (end - X) * want > 0 ? end : X;
    }

    /// <summary>Lets a wreck crawl on for a frame. The other Advance, in Protagonist.Walk.cs, moves a whole walker.</summary>
    /// <param name="want">Side to crawl to, −1 or 1; 0 only ends the stride.</param>
    /// <param name="target">Place at which the wreck stops; NaN for none.</param>
    void Advance(float dt, World w, int want, float target)
    {
        float from = X, left = dt;
        while (left > 0)
        {
            if (crawlU <= 0 && want != 0) Reach(w, want, target);
            if (crawlU <= 0) break;
            left = Stride(w, left);
        }
        Vx = dt > 0 ? (X - from) / dt : 0;
        crawlVel = Math.Abs(Vx);
        ScrapeGround(dt, w, X - from);
        Pose(dt, w);
    }

    /// <summary>
    /// Moves the stride on, and returns the seconds of the frame that are left when it ends; below 0 while it goes on.
    /// </summary>
    float Stride(World w, float dt)
    {
        float toEnd = (1 - crawlU) * strideTime;
        crawlU = dt < toEnd ? crawlU + dt / strideTime : 1;
        StrideTick(w);
        if (crawlU >= 1) crawlU = 0;
        return dt - toEnd;
    }

    /// <summary>Begins a stride toward a side, unless the wreck is already at its target (NaN for none).</summary>
    void Reach(World w, int want, float target)
    {
        if (want != Facing)
        {
            Facing = want;
            RestHand();
        }
        float left = float.IsNaN(target) ? CRAWL_STRIDE : Math.Abs(target - X);
        if (left <= NO_STRIDE) return;
        strideFrom = X;
        strideLen = Math.Min(left, CRAWL_STRIDE);
        // A short stride is quicker, but the arm still needs its time to reach out.
        strideTime = CrawlCycle * (0.6f + 0.4f * strideLen / CRAWL_STRIDE);
        if (armGripped) RaiseDust(w, new(armHand.X, 0), Facing, strength: 0.25f);
        armHandFrom = armHand;
        armGripped = false;
        // 0 would mean that there is no stride.
        crawlU = 0.0001f;
    }

    void StrideTick(World w)
    {
        float reachX = strideFrom + (strideLen + HAND_REST) * Facing;
        if (crawlU < REACH_PART)
        {
            float reached = crawlU / REACH_PART, eased = Ease.Smooth(reached);
            wreckShift = -WIND_BACK * eased;
            float arc = REACH_ARC * Math.Max(0, Maths.Sin(Math.Min(1.1f * reached, 1) * Maths.PI));
            armHand = Maths.Lerp(armHandFrom, new(reachX, HAND_LOW), eased) + new Vector2(0, arc);
            X = strideFrom;
            return;
        }
        if (!armGripped) Grip(w, reachX);
        armHand = new(armGripX, HAND_LOW);
        float hauled = (crawlU - REACH_PART) / (1 - REACH_PART);
        wreckShift = -WIND_BACK * (1 - Ease.Smooth(hauled / 0.3f));
        X = Wade(w.HoldX(strideFrom + strideLen * Facing * HaulCurve(hauled)));
    }

    void Grip(World w, float at)
    {
        armGripX = at;
        armGripped = true;
        RaiseDust(w, new(at, 0), Facing, strength: 0.45f);
        RaiseDust(w, new(TorsoBack, 0), -Facing, strength: 1);
    }

    /// <summary>
    /// Returns the share of its way that the hull has been pulled: a little too far at first, then it settles back.
    /// </summary>
    /// <param name="p">Share of the pull's time that has passed.</param>
    public static float HaulCurve(float p)
    {
        if (p < 0.8f) return (1 + PULL_OVERSHOOT) * Ease.Smooth(p / 0.8f);
        return 1 + PULL_OVERSHOOT * (1 - Ease.Smooth((p - 0.8f) / 0.2f));
    }

    /// <summary>Raises dust from the street's ground, and none while the wreck is in a room.</summary>
    void RaiseDust(World w, Vector2 at, int dir, float strength)
    {
        if (!InSecret) w.DragDust(at, dir, strength);
    }

    void ScrapeGround(float dt, World w, float dx)
    {
        float strength = dt > 0 ? Maths.Clamp01(Math.Abs(dx) / dt / DRAG_FULL) : 0;
        dragPush = Maths.Lerp(dragPush, strength, Ease.Approach(10 * dt));
        dragShakeT += 24 * dt;
        dragShake = dragPush * SCRAPE_AMP * (2 * Maths.Perlin(dragShakeT, 3.7f) - 1);
        dragDustT -= dt;
        if (strength > 0.2f && dragDustT <= 0)
        {
            dragDustT = 0.12f - 0.075f * strength;
            RaiseDust(w, new(TorsoBack, 0), -Facing, strength);
        }
        if (dx == 0 || InSecret) return;
        float middle = X + WalkerParts().TorsoX * Facing, half = WalkerParts().TorsoW / 2 - 2;
        Furrow.Scrape(middle - half, middle + half);
    }

    /// <summary>World x of the hull's rear end.</summary>
    float TorsoBack => X + (wreckShift + WalkerParts().TorsoX - WalkerParts().TorsoW / 2) * Facing;
}
