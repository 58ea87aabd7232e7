namespace Tarnwel;

/// <summary>The smoke that rolls over the launch pad and the steam around the tower, at a launch or a landing.</summary>
public sealed class PadClouds
{
    /// <summary>Pixels: width and height of the smoke, and of the steam.</summary>
    const int PAD_W = 900, PAD_H = 360, STEAM_W = 420, STEAM_H = 300;

    /// <summary>Sorting orders, counted from the rocket's.</summary>
    const int O_SMOKE = 9, O_STEAM = 10;

    /// <summary>Seconds in which the last puffs fade.</summary>
    const float LINGER = 9;

    static readonly Color32[] STEAM = [new(150, 156, 166), new(188, 194, 202), new(216, 222, 228), new(242, 246, 250)];

    public readonly WarlordSmoke Smoke, Steam;

    /// <param name="order">The rocket's.</param>
    public PadClouds(World w, string name, float axis, int order, int padSeed, int steamSeed)
    {
        Smoke = RocketFlight.Smoke(w, name + "_smoke", axis, 0, PAD_W, PAD_H, order + O_SMOKE, RocketFlight.EXHAUST, padSeed);
        Steam = RocketFlight.Smoke(w, name + "_steam", axis, 0, STEAM_W, STEAM_H, order + O_STEAM, STEAM, steamSeed);
    }

    public static void Prewarm(int padSeed, int steamSeed)
    {
        WarlordSmoke.Prewarm(PAD_W, PAD_H, padSeed);
        WarlordSmoke.Prewarm(STEAM_W, STEAM_H, steamSeed);
    }

    /// <summary>Removes smoke and steam when their puffs have faded.</summary>
    public void Linger() => Smoke.StartRoutine(DestroyLater());

    public void Destroy()
    {
        Smoke.Alive()?.Object.Discard();
        Steam.Alive()?.Object.Discard();
    }

    System.Collections.IEnumerator DestroyLater()
    {
        yield return Wait.Seconds(LINGER);
        Destroy();
    }
}
