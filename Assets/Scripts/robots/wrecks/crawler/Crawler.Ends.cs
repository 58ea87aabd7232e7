namespace Tarnwel;

// The end of a crawling wreck: it is raised, or crumbles into the ground.
public partial class Crawler
{
    /// <summary>Seconds in which a crumbling wreck draws in its arm.</summary>
    const float LET_GO = 1.2f;

    /// <summary>Seconds in which its metal darkens.</summary>
    const float DARKEN = 2.5f;

    /// <summary>Seconds in which the rest of a wreck fades whose robot stands up again.</summary>
    const float RAISE_FADE = 0.45f;

    /// <summary>Shares of the crumbling at which chips break off a wreck that has no frames for its end.</summary>
    static readonly float[] CHIPS = [0.2f, 0.45f, 0.7f];

    /// <summary>Share of the crumbling after which a wreck without such frames fades.</summary>
    const float FADES_FROM = 0.85f;

    static readonly Color ASH = new(0.5f, 0.5f, 0.55f);

    /// <summary>Seconds since the wreck began to crumble.</summary>
    float crumbleT;

    /// <summary>Seconds since its robot stood up again.</summary>
    float raiseT;

    /// <summary>Seconds until the next speck or puff of ash.</summary>
    float moteT;

    /// <summary>Pixels that the wreck has sunk into the ground.</summary>
    float sink;

    /// <summary>How often chips have broken off.</summary>
    int chips;

    static float CrumbleTime => Math.Max(Cfg.crawlerCrumble * World.DayLength, 1);

    /// <summary>Share of the crumbling that is over.</summary>
    float CrumbledShare => Maths.Clamp01(crumbleT / CrumbleTime);

    /// <summary>
    /// Makes the wreck burst apart at once, because its robot stands up again. Despite the name, that isn't the slow crumbling of a
    /// wreck that nobody has raised: see StartCrumble.
    /// </summary>
    public void Crumble()
    {
        (phase, raiseT) = (Phase.Raised, 0);
        All.Remove(this);
        Rubble.Burst(Spr.Sprite, Pos + new Vector2(0, SnowLift), Band + L_ARM_FRONT, count: 10, spread: 24, up: 60);
        DustBothWays();
    }

    /// <summary>Fades out the rest of a wreck whose robot stands again, and then removes it.</summary>
    void Raised(float dt)
    {
        raiseT += dt;
        fade = 1 - Ease.Smooth(raiseT / RAISE_FADE);
        pipsA = Maths.Toward(pipsA, 0, 2 * dt / RAISE_FADE);
        if (raiseT >= RAISE_FADE) Object.Discard();
    }

    void StartCrumble()
    {
        (phase, crumbleT, scrapeK, shift) = (Phase.Crumble, 0, 0, 0);
        Log.Info($"Ползун: не спасли — рассыпается @{Maths.RoundInt(X)}");
    }

    /// <summary>Goes on crumbling after a load. Kinds with frames for that needn't be darkened: the frames are dark.</summary>
    void ResumeCrumbling(float share)
    {
        (phase, crumbleT, deadK) = (Phase.Crumble, Maths.Clamp01(share) * CrumbleTime, dieFrames == null ? 1 : 0);
        chips = CHIPS.Count(at => at <= share);
    }

    void Crumbling(float dt)
    {
        crumbleT += dt;
        pipsA = Maths.Toward(pipsA, 0, dt / PIPS_FADE);
        armIn = Maths.Toward(armIn, 0, dt / LET_GO);
        float k = CrumbledShare;
        if (dieFrames != null) Spr.Sprite = dieFrames[Math.Min((int)(k * dieFrames.Length), dieFrames.Length - 1)];
        else Sink(dt, k);
        if (k >= 1) Object.Discard();
    }

    /// <summary>Darkens and sinks a wreck that has no frames for its end.</summary>
    void Sink(float dt, float k)
    {
        deadK = Maths.Toward(deadK, 1, dt / DARKEN);
        sink = Ease.Smooth(k) * (hullH + 1);
        fade = 1 - Ease.Smooth((k - FADES_FROM) / (1 - FADES_FROM));
        moteT -= dt;
        if (moteT <= 0 && k < 0.98f) Ash(k);
        for (; chips < CHIPS.Length && k >= CHIPS[chips]; chips++)
            Rubble.Burst(Spr.Sprite, Pos - new Vector2(0, sink), Band + L_ARM_FRONT,
                count: 3, spread: hullHalf, up: 30, floor: 0);
    }

    void Ash(float k)
    {
        moteT = 0.35f - 0.26f * Maths.Clamp01(Maths.Sin(Maths.PI * k));
        var at = Pos + new Vector2(Vary(-0.8f, 0.8f) * hullHalf, Vary(1, Math.Max(hullH - sink, 1)));
        if (SharedRandom.Chance(0.25f))
        {
            Motes.Emit(at, new(Vary(-4, 4), Vary(3, 7)), life: Vary(1.2f, 2.2f),
                Biomes.TintSoil(ScrapeDust.DUST).WithAlpha(0.3f), size: 3, Motes.Look.Puff, drag: 0.6f, grow: 1.5f,
                order: Band + L_ARM_FRONT);
            return;
        }
        var speck = SharedRandom.Chance(0.5f) ? ASH : Biomes.TintSoil(ScrapeDust.DUST);
        Motes.Emit(at, new(Vary(-6, 6), Vary(2, 9)), life: Vary(0.9f, 1.8f), speck.WithAlpha(0.85f), size: 1,
            accel: new(0, -6), drag: 0.4f, order: Band + L_ARM_FRONT, floor: 0);
    }
}
