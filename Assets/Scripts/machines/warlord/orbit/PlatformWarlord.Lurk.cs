namespace Tarnwel;

// His game with the visitor: he creeps up behind a turned back, and walks off as if by chance when he is looked at.
public sealed partial class PlatformWarlord
{
    enum Lurk { Roam, Sneak, Shy }

    /// <summary>Seconds between two looks at the visitor.</summary>
    const float THINK = 0.25f;

    /// <summary>
    /// In pixels: a goal nearer than the first isn't worth a step, and one that moves by the second ends a last stride.
    /// </summary>
    const float NOT_WORTH = 6, NEW_GOAL = 8;

    /// <summary>Least pixels that he wanders at a time, and tries to find such a place.</summary>
    const float WANDER_LEAST = 40;
    const int WANDER_TRIES = 8;

    /// <summary>What he acts on, and what he has noticed and is about to act on.</summary>
    Lurk lurk, seen;

    /// <summary>Seconds until his next look, and until he reacts; negative with nothing to react to.</summary>
    float thinkT, reactT = -1;

    static SpaceCfg Cfg => GameConfig.I.space;

    bool Looks(float dt)
    {
        thinkT -= dt;
        if (thinkT > 0) return false;
        thinkT = THINK;
        return true;
    }

    /// <summary>What the visitor's stance calls for.</summary>
    Lurk Watch()
    {
        if (!visit.Lives() || !visit.OnDeck) return Lurk.Roam;
        float before = (x - visit.X) * visit.Face;
        return before <= 0 ? Lurk.Sneak : before < Cfg.lurkSight ? Lurk.Shy : Lurk.Roam;
    }

    /// <summary>True when he changes his ways. That takes him a moment, so a quick glance goes unnoticed.</summary>
    bool Perceive()
    {
        var called = Watch();
        if (called == lurk) reactT = -1;
        else if (reactT < 0 || called != seen)
            (seen, reactT) = (called, Dice.Range(Cfg.lurkReactMin, Math.Max(Cfg.lurkReactMin, Cfg.lurkReactMax)));
        else if ((reactT -= THINK) <= 0)
        {
            (lurk, reactT) = (called, -1);
            return true;
        }
        return false;
    }

    void Decide()
    {
        thinkT = THINK;
        Retarget();
        if (Math.Abs(goal - x) < NOT_WORTH) Rest(0.4f, 1);
        else Enter(Mode.Stroll);
    }

    void Retarget()
    {
        int side = visit.Lives() && x >= visit.X ? 1 : -1;
        float to = lurk switch
        {
            Lurk.Shy => Away(side),
            Lurk.Sneak when visit.Lives() => visit.X + side * Cfg.lurkNear,
            _ => Wander(),
        };
        to = Maths.Round(Math.Clamp(to, Lo, Hi));
        if (Math.Abs(to - goal) > NEW_GOAL) stopping = false;
        goal = to;
    }

    /// <summary>At the deck's end he goes half as far the other way.</summary>
    float Away(int side) => x + side * Cfg.lurkAway is var to && to >= Lo && to <= Hi ? to : x - side * Cfg.lurkAway / 2;

    float Wander()
    {
        for (int i = 0; i < WANDER_TRIES; i++)
            if (Dice.Range(Lo, Hi) is var to && Math.Abs(to - x) >= WANDER_LEAST) return to;
        return x < (Lo + Hi) / 2 ? Hi : Lo;
    }
}
