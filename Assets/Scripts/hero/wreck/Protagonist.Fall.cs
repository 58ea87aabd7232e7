namespace Tarnwel;

// How a broken walker ends: it shakes and glows, blows up, and its hull is thrown toward the base.
public partial class Protagonist
{
    /// <summary>Seconds for which a broken walker shakes before it blows up.</summary>
    const float PRIME_TIME = 1.8f;

    /// <summary>Pixels by which it shakes, at first and at last.</summary>
    const float PRIME_AMP0 = 0.4f, PRIME_AMP1 = 2.2f;

    /// <summary>Times per second that it shakes, at first and at last.</summary>
    const float PRIME_HZ0 = 7, PRIME_HZ1 = 22;

    /// <summary>Pixels by which the shaking walker sags.</summary>
    const float PRIME_SAG = 1.5f;

    /// <summary>Speed in pixels per second with which the hull is thrown up where it isn't thrown toward the base: see Toss.</summary>
    const float BOOM_KICK = 95;

    /// <summary>Gravity in pixels per second squared.</summary>
    const float FALL_GRAVITY = 900;

    /// <summary>Seconds until the fallen hull begins to crawl.</summary>
    const float SETTLE_TIME = 0.7f;

    /// <summary>
    /// How the hull hops on the spot after it has landed: pixels at first, the rate per second at which that fades, and radians per
    /// second.
    /// </summary>
    const float BOUNCE_UP = 2.5f, BOUNCE_DAMP = 7, BOUNCE_FREQ = 14;

    /// <summary>
    /// fallFrom, fallY: height of the hull in pixels when the walker broke, and now. fallV: pixels per second at which it falls;
    /// negative while it rises.
    /// </summary>
    float fallFrom, fallY, fallV;

    /// <summary>Speed in pixels per second at which the hull is thrown aside.</summary>
    float tossVx;

    /// <summary>Number of bounces that are still to come.</summary>
    int tossBounces;

    /// <summary>True once the hull has come to rest after its last bounce.</summary>
    bool landed;

    /// <summary>Seconds after the break at which the hull came to rest.</summary>
    float landT;

    /// <summary>primePhase: angle of the shaking in radians. primeSparkT: seconds until the next sparks.</summary>
    float primePhase, primeSparkT;

    /// <summary>What is left of the legs: scrapChassis is the near one, which stands; scrapArm the far one.</summary>
    HeroScrap scrapChassis, scrapArm;

    /// <summary>Pieces of a walker that loses several in place of its far leg.</summary>
    readonly List<HeroScrap> scrapBits = [];

    /// <summary>Plays a frame of the walker's end, from the first shaking until its hull begins to crawl.</summary>
    void Fall(float dt, World w)
    {
        if (lifeT < PRIME_TIME)
        {
            Prime(dt, w);
            return;
        }
        if (!torn) Boom(w);
        wreckTint = Color.Lerp(wreckTint, WRECK_TINT, Ease.Approach(TINT_RATE * dt));
        if (!landed) Fly(dt, w);
        float since = landed ? lifeT - landT : 0;
        PlaceWreck(landed ? BOUNCE_UP * Maths.Exp(-BOUNCE_DAMP * since) * Math.Abs(Maths.Sin(BOUNCE_FREQ * since)) : fallY);
        PaintWreck(1);
        Headlight(dt, WRECK_LIGHT);
        if (!landed || since < SETTLE_TIME) return;
        Enter(Life.Crawling);
        crawlU = crawlVel = 0;
        RestHand();
        invuln = Beam.invulnTime;
    }

    /// <summary>Shakes and heats the walker before it blows up.</summary>
    void Prime(float dt, World w)
    {
        float progress = lifeT / PRIME_TIME, wild = Math.Min(progress * progress, 1);
        primePhase += Maths.Lerp(PRIME_HZ0, PRIME_HZ1, wild) * 2 * Maths.PI * dt;
        float flicker = 0.5f + 0.5f * Maths.Sin(primePhase / 4);
        // In the last fifth of the time the walker turns white-hot.
        wreckTint = Color.Lerp(Color.Lerp(Color.White, HIT_TINT, flicker), WHITE_HOT, Ease.Smooth((progress - 0.8f) / 0.2f));
        fallY = fallFrom - PRIME_SAG * Ease.Smooth(progress);
        rig.WholeShake(new(Maths.Sin(primePhase) * Maths.Lerp(PRIME_AMP0, PRIME_AMP1, wild), fallY - fallFrom), wreckTint);
        Headlight(dt, 0.4f + 0.6f * flicker);
        var fire = new Color(1, 0.45f, 0.25f, (0.12f + 0.5f * progress) * (0.6f + 0.4f * flicker));
        P.Glow(Pos + new Vector2(0, fallY + 12), 10 + 28 * progress, fire, ORDER_OVERLAY);
        PrimeSparks(dt, w, progress);
        w.Shake(0.3f + 1.2f * progress * progress, 0.15f, X, swell: false);
    }

    void PrimeSparks(float dt, World w, float progress)
    {
        primeSparkT -= dt;
        if (primeSparkT > 0) return;
        primeSparkT = 0.35f - 0.3f * Maths.Clamp01(progress);
        var at = Pos + new Vector2(Vary(-14, 14), fallY + Vary(2, 30));
        if (SharedRandom.Chance(0.5f)) w.HotSparks(at);
        else w.Sparks(at);
        if (SharedRandom.Chance(0.25f)) w.MachinePuff(Pos + new Vector2(Vary(-8, 8), fallY + 26), big: false);
    }

    /// <summary>Lets the walker explode, which kills the creatures around it.</summary>
    void Boom(World w)
    {
        torn = true;
        w.Explode(Pos);
        w.BlastKill(Pos, Boost.blastRadius);
        WreckFire.Spawn(w, X);
        WalkerBoom(w);
        Toss(w);
    }

    /// <summary>Blows the walker up. Legs and pieces stay where it stood, and the hull falls.</summary>
    void WalkerBoom(World w)
    {
        Log.Info("Шагоход: первый взрыв — дальняя нога улетела, ближняя подломилась, корпус падает");
        LeaveScrap(w);
        fallV = -BOOM_KICK;
        wreckTint = WHITE_HOT;
        rig.WholeShake(default, Color.White);
        rig.Visible = false;
        wreckTorso.Enabled = true;
        wreckHatch.Enabled = Drawing.HatchStrip != null;
        wreckHead.Enabled = wreckCrawlArm.Enabled = false;
        armSwap = 0;
        PlaceWreck(fallY);
        PaintWreck(1);
    }

    void LeaveScrap(World w)
    {
        var sheet = Drawing;
        float hullShift = fallY - fallFrom;
        if (sheet.WreckStand != null && Tex.Frames(sheet.WreckStand) is { Length: > 0 } stand)
        {
            scrapChassis = HeroScrap.Spawn(w, "HeroChassis");
            scrapChassis.InitChassis(X, stand[0], stand[^1], Facing);
            scrapChassis.Buckle();
        }
        if (sheet.WreckBits == null)
        {
            scrapArm = HeroScrap.Spawn(w, "HeroArm");
            scrapArm.InitArm(new(X + sheet.FarLeg.X * Facing, Pos.Y + sheet.FarLeg.Y + hullShift), WalkerParts().Flying, Facing);
            return;
        }
        var bits = Tex.Frames(sheet.WreckBits);
        for (int i = 0; i < bits.Length && i < sheet.BitX.Length; i++)
        {
            var bit = HeroScrap.Spawn(w, "HeroBit");
            bit.InitPiece(new(X + sheet.BitX[i] * Facing, Pos.Y + sheet.BitY[i] + hullShift), Centred(bits[i]), Facing,
                sheet.BitFly[i], sheet.BitSpin[i], sheet.BitRest[i]);
            scrapBits.Add(bit);
        }
    }

    void CrumbleScrap()
    {
        if (scrapChassis.Lives()) scrapChassis.Crumble();
        if (scrapArm.Lives()) scrapArm.Crumble();
        foreach (var bit in scrapBits)
            if (bit.Lives()) bit.Crumble();
        scrapBits.Clear();
        scrapChassis = scrapArm = null;
    }

    /// <summary>Shares of its speed that the hull keeps at a bounce: TossE of that upwards, TossK of that to the side.</summary>
    static float TossE => Math.Clamp(Boost.tossBounce, 0.05f, 0.95f);
    static float TossK => 1 - 0.5f * (1 - TossE);

    /// <summary>
    /// Throws the hull toward the base. A wreck that was saved in a secret room breaks there again, and mustn't fly out of it.
    /// </summary>
    void Toss(World w)
    {
        tossVx = tossBounces = 0;
        float way = BaseX(w) - X, dist = Math.Min(Boost.tossDist, Math.Max(Math.Abs(way) - DockReach(w) / 2, 0));
        if (dist < 1 || OnPlayground(w) || Secrets.SeatInside(SeatNo)) return;
        float up = MathF.Sqrt(Math.Max(Boost.tossHeight, 1) * 2 * FALL_GRAVITY);
        fallV = -up;
        tossBounces = Math.Max(Maths.RoundInt(Boost.tossBounces), 0);
        float hit = MathF.Sqrt(up * up + Math.Max(fallY, 0) * 2 * FALL_GRAVITY), kept = 1;
        // Seconds in which the hull would go the whole way at its first speed: it gets slower with every bounce.
        float time = (up + hit) / FALL_GRAVITY;
        for (int i = 0; i < tossBounces; i++)
        {
            hit *= TossE;
            kept *= TossK;
            time += 2 * hit * kept / FALL_GRAVITY;
        }
        tossVx = MathF.Sign(way) * dist / Math.Max(time, 0.1f);
    }

    /// <summary>Moves the hull through the air after the blast, from bounce to bounce.</summary>
    void Fly(float dt, World w)
    {
        fallV += FALL_GRAVITY * dt;
        fallY -= fallV * dt;
        X += tossVx * dt;
        if (fallY > 0 || fallV <= 0) return;
        fallY = 0;
        w.GroundPuff(Pos + new Vector2(0, 2));
        if (tossBounces > 0)
        {
            tossBounces--;
            fallV *= -TossE;
            tossVx *= TossK;
            Skid(w, ahead: 0.7f, behind: 0.4f, shake: 1.6f, time: 0.18f);
            return;
        }
        landed = true;
        landT = lifeT;
        if (tossVx != 0) Skid(w, ahead: 1, behind: 0.6f, shake: 2.5f, time: 0.25f);
        tossVx = 0;
    }

    /// <summary>Shows dust and shakes the view when the hull hits the ground.</summary>
    /// <param name="ahead">Strength of the dust in front of the hull.</param>
    /// <param name="behind">Strength of the dust behind it.</param>
    /// <param name="time">Seconds for which the view shakes.</param>
    void Skid(World w, float ahead, float behind, float shake, float time)
    {
        int way = Maths.Side(tossVx);
        w.DragDust(Pos, way, ahead);
        w.DragDust(Pos, -way, behind);
        w.Shake(shake, time, X, swell: false);
    }
}
