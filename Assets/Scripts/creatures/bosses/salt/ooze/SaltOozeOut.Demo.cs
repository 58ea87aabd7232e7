namespace Tarnwel;

// Salvos from nowhere, to look at the ooze's crust and wounds without a titan.
public sealed partial class SaltOozeOut
{
    /// <summary>The ooze's age in seconds at the first salvo, and seconds from one salvo to the next.</summary>
    const float DEMO_FIRST = 9, DEMO_EVERY = 5.3f;

    /// <summary>Seconds until a salvo's first rocket starts, and from one rocket to the next.</summary>
    const float DEMO_RAISE = 0.4f, DEMO_KICK = 0.25f;

    /// <summary>Seconds of a rocket's flight.</summary>
    const float DEMO_FLY = 1.3f;
    const int DEMO_ROCKETS = 6;

    /// <summary>Whether salvos like a titan's hit the ooze, for a show.</summary>
    [Lasting(Because.TOOL)]
    public static bool DemoSalvo;

    /// <summary>Ages of the ooze at which the next rockets start.</summary>
    readonly Queue<float> demoLaunch = [];

    /// <summary>Where the rockets in the air will land, and at what age of the ooze.</summary>
    readonly Queue<(Vector2 At, float Lands)> demoFlying = [];
    /// <summary>The ooze's age at the next salvo.</summary>
    float demoNext = DEMO_FIRST;

    void DemoTick()
    {
        if (!DemoSalvo) return;
        if (Standing && age >= demoNext)
        {
            demoNext += DEMO_EVERY;
            for (int i = 0; i < DEMO_ROCKETS; i++) demoLaunch.Enqueue(age + DEMO_RAISE + DEMO_KICK * i);
        }
        for (; demoLaunch.TryPeek(out float starts) && age >= starts; demoLaunch.Dequeue())
            if (Claim(AimPoint, out var at)) demoFlying.Enqueue((at, age + DEMO_FLY));
        for (; demoFlying.TryPeek(out var rocket) && age >= rocket.Lands; demoFlying.Dequeue())
            rock.Blast(rocket.At, radius: 0, GameConfig.I.titan.rocketDamage);
    }
}
