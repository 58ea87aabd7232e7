namespace Tarnwel;

// Alien props, which stand at the creatures' caves, may bite a walker that stops in front of them, once a visit.
public sealed partial class Prop
{
    /// <summary>The sheet of a painted strike is named like the prop's own sheet, with this at the end.</summary>
    const string STRIKE = "_strike";

    /// <summary>Number of frames of a painted strike, and index of the frame at which it hits.</summary>
    const int STRIKE_FRAMES = 16, STRIKE_PEAK = 6;

    /// <summary>Pixels beyond the prop that a blow still reaches.</summary>
    const float STRIKE_REACH = 12;

    /// <summary>Maximum seconds that a strike waits for the moving part to come round to its first frame.</summary>
    const float LIVE_WAIT = 3;

    /// <summary>Seconds for which each frame of a painted strike is shown.</summary>
    static readonly float[] STRIKE_HOLD =
        [0.06f, 0.08f, 0.09f, 0.10f, 0.04f, 0.03f, 0.10f, 0.05f, 0.05f, 0.05f, 0.06f, 0.06f, 0.06f, 0.07f, 0.07f, 0.08f];

    /// <summary>Whether the prop is of an alien kind, and so may bite.</summary>
    bool alien;

    /// <summary>World x of the ends of a prop that may bite; NaN once it strikes nobody any more.</summary>
    float footLo, footHi;

    /// <summary>The painted strike; without one it is drawn pixel by pixel, or only felt.</summary>
    Sprite[] strikeFrames;

    /// <summary>Whether the chance of a bite has been drawn for this visit.</summary>
    bool rolled;

    /// <summary>Seconds for which the hero has stood still.</summary>
    float stillT;

    /// <summary>Seconds since a demonstration last bit the hero or put him back.</summary>
    float biteClock;

    /// <summary>strikeWait: a painted strike waits to begin. strikeHit: the one that runs has already hit.</summary>
    bool strikeWait, strikeHit;

    /// <summary>Seconds for which a painted strike has waited to begin.</summary>
    float waitT;

    /// <summary>Seconds for which a painted strike has run; −1 while none runs.</summary>
    float strikeT = -1;

    /// <summary>
    /// Seconds of a strike that is drawn pixel by pixel. fxT: since it began; −1 while none runs. fxDur: its whole length. fxHit:
    /// from its start until it hits.
    /// </summary>
    float fxT = -1, fxDur, fxHit;

    /// <summary>Pixels from the prop to where the hero stood when the drawn strike began.</summary>
    float fxHx;
    int fxSeed;
    bool fxHitDone;

    static GameConfig.EnemyCfg Cfg => GameConfig.I.enemies;

    /// <summary>
    /// The nearest walker that the prop may strike. A pilot on foot would die of a blow that never breaks a walker.
    /// </summary>
    PlayerBody Hero => World.I.Lives()
        ? World.I.HeroBodyNear(X, static body => body is { Exposed: true, Machine: true, InCutscene: false }) : null;

    /// <summary>Whether x lies on the prop, or within reach pixels of it.</summary>
    public bool Under(float x, float reach) => footLo - reach <= x && x <= footHi + reach;

    /// <summary>Ends the prop's biting for good, because it goes away. A strike that has begun plays on, but misses.</summary>
    public void StopBiting() => (footLo, footHi) = (float.NaN, float.NaN);

    void InitBite(PropKit.Kind known)
    {
        alien = true;
        var outline = Silhouette(known.Name);
        (footLo, footHi) = outline.Width > 0
            ? (X + outline.LocalLo, X + outline.LocalHi) : (X - known.Width / 2, X + known.Width / 2);
        strikeFrames = Tex.Maybe(known.Sheet + STRIKE);
        if (strikeFrames is not { Length: < STRIKE_FRAMES }) return;
        Log.Error($"Лента удара {known.Sheet}{STRIKE}: кадров {strikeFrames.Length}, а надо {STRIKE_FRAMES} " +
            "— чужой фон бьёт без неё");
        strikeFrames = null;
    }

    void Bite(float dt)
    {
        if (fxT >= 0) DrawnStrike(dt);
        else if (dt > 0 && (strikeWait || strikeT >= 0)) PaintedStrike(dt);
        else if (dt > 0) Watch(dt);
    }

    /// <summary>Waits until a hero has stood in front of the prop for long enough; then it may strike him.</summary>
    void Watch(float dt)
    {
        var hero = Hero;
        if (BiteDemo && hero.Lives() && !Under(hero.X, reach: 0))
        {
            // The last blow has thrown him off, so he is put back for the next one.
            if (DemoDue(dt)) (hero.X, hero.Vx) = (X, 0);
            return;
        }
        if (!hero.Lives() || World.I.GameOver || !Under(hero.X, reach: 0))
        {
            (rolled, stillT) = (false, 0);
            return;
        }
        if (World.I.Day < Maths.RoundInt(Cfg.propBiteFrom)) return;
        if (BiteDemo ? DemoDue(dt) : !Cheats.Peace && Tempted(hero, dt)) Strike(hero);
    }

    /// <summary>
    /// Counts the time of a demonstration. Returns true once per second: then the prop bites, or the hero is put back in front of
    /// it.
    /// </summary>
    bool DemoDue(float dt)
    {
        if (World.I.LoadVisible) return false;
        biteClock += dt;
        if (biteClock < 1) return false;
        biteClock--;
        return true;
    }

    /// <summary>
    /// Counts the seconds for which a hero stands in front of the prop. When they are enough, returns whether it strikes; that is
    /// decided once a visit.
    /// </summary>
    bool Tempted(PlayerBody hero, float dt)
    {
        if (rolled) return false;
        if (Math.Abs(hero.Vx) > Cfg.propBiteStill)
        {
            stillT = 0;
            return false;
        }
        stillT += dt;
        if (stillT < Cfg.propBiteDwell) return false;
        rolled = true;
        return Cfg.propBiteChance >= 100 || Dice.value * 100 < Cfg.propBiteChance;
    }

    void Strike(PlayerBody hero)
    {
        bool painted = strikeFrames != null, drawn = !painted && PropStrikeFx.Has(Kind);
        string how = painted ? "" : drawn ? " (процедурный удар)" : " (ни ленты, ни эффекта — сразу)";
        Log.Info($"Кусачий фон: {Kind}@{Maths.RoundInt(X)} бьёт героя, сол {World.I.Day}{how}");
        if (painted) (waitT, strikeWait) = (0, true);
        else if (drawn)
        {
            (fxT, fxHx, fxSeed, fxHitDone) = (0, hero.X - X, SharedRandom.Range(1, int.MaxValue), false);
            (fxDur, fxHit) = PropStrikeFx.Plan(Kind, fxHx);
        }
        else Land(reach: float.PositiveInfinity);
    }

    /// <summary>Hits the hero, unless he has got more than "reach" pixels away from the prop meanwhile.</summary>
    void Land(float reach)
    {
        if (Hero is { } hero && hero.Lives() && Under(hero.X, reach)) hero.Lashed(Cfg.propBiteGrams, X, Cfg.propBiteKnock);
    }

    /// <summary>
    /// Plays a painted strike. It begins when the moving part has come round to its first frame, from which it goes on.
    /// </summary>
    void PaintedStrike(float dt)
    {
        if (strikeWait)
        {
            waitT += dt;
            if (live.Lives() && live.Enabled && liveAt != 0 && waitT < LIVE_WAIT) return;
            (strikeWait, strikeT, strikeHit) = (false, 0, false);
            if (live.Lives()) live.Enabled = false;
            body.Sprite = strikeFrames[0];
            return;
        }
        strikeT += dt;
        int frame = StrikeFrame(strikeT);
        if (frame >= STRIKE_PEAK && !strikeHit)
        {
            strikeHit = true;
            Land(STRIKE_REACH);
        }
        if (frame < STRIKE_FRAMES) body.Sprite = strikeFrames[frame];
        else Calm();
    }

    static int StrikeFrame(float t)
    {
        int frame = 0;
        while (frame < STRIKE_FRAMES && t >= STRIKE_HOLD[frame]) t -= STRIKE_HOLD[frame++];
        return frame;
    }

    /// <summary>Ends a painted strike: the prop shows its usual picture again, and its moving part starts at the first frame.</summary>
    void Calm()
    {
        strikeT = -1;
        body.Sprite = rest;
        if (!live.Lives()) return;
        (live.Enabled, liveZero, liveAt, live.Sprite) = (true, WorldTime.Now, 0, liveFrames[0]);
    }

    void DrawnStrike(float dt)
    {
        fxT += dt;
        if (!fxHitDone && fxT >= fxHit)
        {
            fxHitDone = true;
            Land(STRIKE_REACH);
        }
        if (fxT >= fxDur)
        {
            fxT = -1;
            Jog(default);
        }
        else Jog(PropStrikeFx.Draw(Kind, fxT, fxHx, fxSeed, X));
    }

    /// <summary>Shows the prop some pixels beside its place.</summary>
    void Jog(Vector2 by)
    {
        body.Object.LocalPosition = by;
        if (live.Lives()) live.Object.LocalPosition = liveBase + by;
    }
}
