namespace Tarnwel;

// The warlord's game with the player who visits the orbital platform: he creeps up behind a turned back, and walks off as if by
// chance when he is looked at.
public sealed partial class PlatformWarlord
{
    /// <summary>Roam: strolls about. Sneak: creeps up behind the visitor. Shy: walks off, because he is looked at.</summary>
    enum Lurk { Roam, Sneak, Shy }

    /// <summary>Seconds between two looks at the visitor.</summary>
    const float THINK = 0.25f;

    /// <summary>Pixels to a goal below which he doesn't move.</summary>
    const float NOT_WORTH = 6;

    /// <summary>Pixels from the old goal to a new one above which he no longer comes to a halt at the old one.</summary>
    const float NEW_GOAL = 8;

    /// <summary>Minimum pixels that he wanders at a time.</summary>
    const float WANDER_LEAST = 40;

    /// <summary>Random places that are tried until one is far enough to wander to.</summary>
    const int WANDER_TRIES = 8;

    /// <summary>lurk: how he behaves. seen: the behaviour that he changes to once reactT has run down.</summary>
    Lurk lurk, seen;

    /// <summary>
    /// thinkT: seconds until his next look. reactT: seconds until he reacts; negative with nothing to react to.
    /// </summary>
    float thinkT, reactT = -1;

    static SpaceCfg Cfg => GameConfig.I.space;

    /// <summary>Counts down to his next look at the visitor; returns whether it falls into this frame.</summary>
    bool LookDue(float dt)
    {
        thinkT -= dt;
        if (thinkT > 0) return false;
        thinkT = THINK;
        return true;
    }

    /// <summary>Returns the behaviour that suits what the visitor does.</summary>
    Lurk Watch()
    {
        if (!visit.Lives() || !visit.OnDeck) return Lurk.Roam;
        float inFront = (x - visit.X) * visit.Face;
        return inFront <= 0 ? Lurk.Sneak : inFront < Cfg.lurkSight ? Lurk.Shy : Lurk.Roam;
    }

    /// <summary>
    /// Looks at the visitor; returns true when he changes his behaviour. That takes him a moment, so a quick glance goes
    /// unnoticed. Called once every THINK seconds.
    /// </summary>
    bool Perceive()
    {
        var fitting = Watch();
        if (fitting == lurk) reactT = -1;
        else if (reactT < 0 || fitting != seen)
            (seen, reactT) = (fitting, Dice.Range(Cfg.lurkReactMin, Math.Max(Cfg.lurkReactMin, Cfg.lurkReactMax)));
        else if ((reactT -= THINK) <= 0)
        {
            (lurk, reactT) = (fitting, -1);
            return true;
        }
        return false;
    }

    /// <summary>Chooses a new goal and strolls there, or rests if he is there already.</summary>
    void Decide()
    {
        thinkT = THINK;
        Retarget();
        if (Math.Abs(goal - x) < NOT_WORTH) Rest(least: 0.4f, most: 1);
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

    /// <summary>Returns a place further from the visitor; at the deck's end he goes half as far the other way.</summary>
    float Away(int side)
    {
        float to = x + side * Cfg.lurkAway;
        return to >= Lo && to <= Hi ? to : x - side * Cfg.lurkAway / 2;
    }

    /// <summary>Returns a random place on the deck, some way off.</summary>
    float Wander()
    {
        for (int i = 0; i < WANDER_TRIES; i++)
        {
            float to = Dice.Range(Lo, Hi);
            if (Math.Abs(to - x) >= WANDER_LEAST) return to;
        }
        return x < (Lo + Hi) / 2 ? Hi : Lo;
    }
}
