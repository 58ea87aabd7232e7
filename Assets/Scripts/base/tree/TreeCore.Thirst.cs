namespace Tarnwel;

// A tree that nobody waters dries up: it turns yellow and brown, drops its leaves, and loses what it has stored.
public partial class TreeCore
{
    /// <summary>Strength above which rain wets a tree.</summary>
    const float RAIN = 0.25f;

    /// <summary>Highest value of Cracks at which a dome still keeps rain out.</summary>
    const int TIGHT_CRACKS = 6;

    /// <summary>
    /// Seconds of thirst since the tree was last watered: acid rain counts double. At most ThirstTime + WitherTime.
    /// </summary>
    float thirstT;

    /// <summary>How dry the tree is, 0 to 1.</summary>
    public float Wither { get; private set; }

    /// <summary>Grams per second that the tree's store loses.</summary>
    public float Leaking { get; private set; }

    /// <summary>Seconds without water until the tree begins to wither.</summary>
    static float ThirstTime => Cfg.thirstTime;

    /// <summary>Seconds from then until a tree without water is all dry.</summary>
    static float WitherTime => Cfg.witherTime;

    /// <summary>Seconds in which an all dry tree turns green again once it has been watered.</summary>
    static float GreenTime => Math.Max(0.1f, Cfg.greenTime);

    /// <summary>Lets rain quench the tree's thirst, unless its dome keeps the water out.</summary>
    void DrinkRain(Weather weather, float dt)
    {
        if (weather is not { Kind: Weather.RainKind.Water, Rain: > RAIN }) return;
        if (DomeLevel > 0 && Cracks <= TIGHT_CRACKS && !Freed) return;
        thirstT = 0;
        if (Level > 0) Drip(dt);
    }

    /// <param name="passed">Seconds of thirst that this frame adds: more than dt in acid rain.</param>
    void Thirst(float passed, float dt)
    {
        if (Level < 1 || At is Stage.Open or Stage.Opening) thirstT = 0;
        else thirstT = Math.Min(thirstT + passed, ThirstTime + WitherTime);
        Wither = thirstT > ThirstTime
            ? Maths.Clamp01((thirstT - ThirstTime) / WitherTime)
            : Maths.Toward(Wither, 0, dt / GreenTime);
        if (!leafSr.Lives() || !leafSr.Enabled) return;
        if (Plinth.Lives()) Plinth.Thirst = Wither;
        ShedDry(dt);
    }

    /// <summary>Drains the store of a withering tree.</summary>
    void Leak(float dt)
    {
        Leaking = thirstT > ThirstTime && Energy > 0 ? LeakRate * Wither : 0;
        Energy = Math.Max(0, Energy - Leaking * dt);
    }
}
