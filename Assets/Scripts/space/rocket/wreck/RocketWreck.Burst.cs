namespace Tarnwel;

// The burst: the hull flies apart, its two ends fly whole and blow up a moment later. Then the pieces crackle and come to rest.
public sealed partial class RocketWreck
{
    /// <summary>Seconds after the burst at which the engine's end and the nose's end blow up.</summary>
    const float ENGINE_AT = 0.45f, NOSE_AT = 0.8f;

    /// <summary>Earliest and latest second after the burst at which the wreck is gone.</summary>
    const float LEAST = 1.3f, END = 10;

    /// <summary>Seconds after the burst from which and until which burning pieces crackle.</summary>
    const float CRACKLE_FROM = 0.15f, CRACKLE_TO = 1.9f;

    /// <summary>Seconds after the burst from which and until which grains on the deck hop up again.</summary>
    const float LATE_FROM = 4.5f, LATE_TO = 7.5f;

    /// <summary>How many times in all pieces crackle, and grains hop up again.</summary>
    const int CRACKLES = 7, LATE_KNOCKS = 3;

    /// <summary>Number of grains of metal that the burst throws, and that each end throws when it blows up.</summary>
    const int GRIT = 150, GRIT_AFTER = 45;

    /// <summary>Number of inner parts that the burst throws, and that each end throws when it blows up.</summary>
    const int INNARDS = 90, INNARDS_AFTER = 18;

    /// <summary>Number of nozzles among the inner parts of the engine's end.</summary>
    const int NOZZLES = 6;

    /// <summary>Number of pixels from which a piece flies as slowly as the heaviest.</summary>
    const float HEAVY_PX = 260;

    /// <summary>Seconds after the burst at which a piece crackles, and at which a grain hops up again.</summary>
    readonly Queue<float> crackleAt = Moments(CRACKLES, CRACKLE_FROM, CRACKLE_TO);
    readonly Queue<float> lateAt = Moments(LATE_KNOCKS, LATE_FROM, LATE_TO);

    /// <summary>Middle of the burst in the world.</summary>
    Vector2 center;

    /// <summary>Returns n random moments in their order.</summary>
    static Queue<float> Moments(int n, float from, float to) => new(Enumerable.Range(0, n).Select(_ => Vary(from, to)).Order());

    /// <summary>Returns the direction in which "at" lies, seen from "from"; a random one within a pixel of it.</summary>
    static Vector2 Away(Vector2 at, Vector2 from) =>
        Vector2.DistanceSquared(at, from) < 1 ? SharedRandom.OnCircle : Vector2.Normalize(at - from);

    void Burst()
    {
        while (Prepare())
        {
            // Whatever isn't prepared yet is done now.
        }
        (stage, t, Jitter, center) = (Stage.Burst, 0, default, Base + new Vector2(0, (lowSeam + highSeam) / 2));
        blight?.Shed(n: 130, push: default, spread: 230);
        body.Root.Alive()?.Active = false;
        body.Jet.Alive()?.Object.Active = false;
        ThrowHull();
        for (int i = 0; i < INNARDS; i++)
            Innard(AnyKind, center + SharedRandom.InCircle * 35, SharedRandom.OnCircle * Vary(150, 460) + Carried(0.3f),
                life: Vary(2.8f, 4.2f), burn: SharedRandom.Chance(0.25f));

        FireBall(center, scale: 1);
        FireBall(Base + new Vector2(0, lowSeam), scale: 0.5f);
        ShockRing(center, n: 90, speed: 460);
        Shards(center, n: 160, slow: 120, fast: 520);
        Grits(center, GRIT);
        Sparks(center, n: 150, slow: 160, fast: 620);
        SmokeCloud(center, n: 26, radius: 40);
        glows.Add(new(center, R0: 40, R1: 150, Len: 0.55f, GLOW_FIRE));
        glows.Add(new(center, R0: 60, R1: 70, Len: 0.2f, GLOW_HOT));
        Pulse(center, power: 3, seconds: 0.9f);
        Shake(amp: 8, time: 0.7f);
        Sfx.At("rocket_wreck_blast", center.X, center.Y);
        Log.Info($"Взрыв ракеты: кусков корпуса {chunks.Count}, целых ярусов {bigs.Count}, в полёте {bits.Count}");
    }

    void ThrowHull()
    {
        foreach (var chunk in chunks.Where(static chunk => !chunk.InBig))
        {
            var (at, heavy) = (Base + chunk.Local, chunk.Count / HEAVY_PX);
            var vel = Away(at, center) * Vary(0.7f, 1.3f) * Maths.Lerp(380, 150, heavy) + SharedRandom.InCircle * 40;
            Spawn(chunk, at, vel + Carried(0.35f), spin: Maths.Lerp(10, 2.5f, heavy), burn: SharedRandom.Chance(0.4f));
        }
        foreach (var big in bigs)
        {
            var at = Base + big.Local;
            if (Spawn(big, at, Away(at, center) * Vary(90, 150) + Carried(0.3f), spin: Vary(1.5f, 3), burn: true) is { } bit)
                (bit.Big, bit.Life, bit.BlowAt) = (big, END, big == bigs[0] ? ENGINE_AT : NOSE_AT);
        }
    }

    /// <summary>Blows up a tier that flew whole.</summary>
    void Blow(Bit tier)
    {
        var at = tier.Pos;
        foreach (var kid in tier.Big.Kids)
        {
            var (from, heavy) = (at + Maths.Rotate(kid.Local - tier.Big.Local, tier.Ang), kid.Count / HEAVY_PX);
            Spawn(kid, from, tier.Vel + Away(from, at) * Vary(0.7f, 1.3f) * Maths.Lerp(300, 120, heavy),
                spin: Maths.Lerp(11, 3, heavy), burn: SharedRandom.Chance(0.5f));
        }
        for (int i = 0; i < INNARDS_AFTER; i++)
            Innard(tier.BlowAt <= ENGINE_AT && i < NOZZLES ? NOZZLE_KIND : AnyKind, at + SharedRandom.InCircle * 12,
                tier.Vel + SharedRandom.OnCircle * Vary(140, 360), life: Vary(2.4f, 3.6f), burn: SharedRandom.Chance(0.4f));

        FireBall(at, scale: 0.55f);
        Sparks(at, n: 70, slow: 120, fast: 460);
        Shards(at, n: 50, slow: 90, fast: 380);
        Grits(at, GRIT_AFTER);
        ShockRing(at, n: 40, speed: 300);
        SmokeCloud(at, n: 10, radius: 24);
        glows.Add(new(at, R0: 24, R1: 80, Len: 0.4f, GLOW_FIRE));
        Pulse(at, power: 1.8f, seconds: 0.55f);
        Shake(amp: 4.5f, time: 0.4f);
        Sfx.At("rocket_wreck_secondary", at.X, at.Y);
        Kill(tier);
    }

    void BurstTick(float dt)
    {
        clatterT -= dt;
        while (Due(crackleAt)) Crackle();
        bool busy = false;
        for (int i = 0; i < bits.Count; i++)
        {
            var bit = bits[i];
            if (!bit.Alive) continue;
            busy = true;
            if (bit.Big != null && t >= bit.BlowAt) Blow(bit);
            else Move(bit, dt);
        }
        while (Due(lateAt)) HopAgain();
        busy |= GritTick(dt) || glows.Count > 0 || t <= LEAST;
        if (busy && t < END) return;
        bits.ForEach(Kill);
        stage = Stage.Done;
    }

    /// <summary>Whether the next moment has come; then it is taken off the list.</summary>
    bool Due(Queue<float> moments) => moments.TryPeek(out float next) && t >= next && moments.TryDequeue(out _);

    void Crackle()
    {
        if (PickBurning() is not { Pos: var at }) return;
        FireBall(at, scale: 0.16f);
        Sparks(at, n: 14, slow: 60, fast: 220);
        glows.Add(new(at, R0: 8, R1: 20, Len: 0.2f, GLOW_FIRE));
        Pulse(at, power: 0.7f, seconds: 0.25f);
        Sfx.At("rocket_seam_pop", at.X, at.Y);
    }
}
