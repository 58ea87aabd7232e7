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

    /// <summary>Pixels of snow that melt under the rocket with each puff at full power.</summary>
    const float MELTS = 0.35f;

    static readonly Color32[] STEAM = [new(150, 156, 166), new(188, 194, 202), new(216, 222, 228), new(242, 246, 250)];

    public readonly WarlordSmoke Smoke, Steam;

    /// <param name="axis">World x of the rocket's middle.</param>
    /// <param name="order">Sorting order of the rocket.</param>
    public PadClouds(World w, string name, float axis, int order, int padSeed, int steamSeed)
    {
        Smoke = RocketFlight.Smoke(w, name + "_smoke", axis, y: 0, PAD_W, PAD_H, order + O_SMOKE, RocketFlight.EXHAUST, padSeed);
        Steam = RocketFlight.Smoke(w, name + "_steam", axis, y: 0, STEAM_W, STEAM_H, order + O_STEAM, STEAM, steamSeed);
    }

    public static void Prewarm(int padSeed, int steamSeed)
    {
        WarlordSmoke.Prewarm(PAD_W, PAD_H, padSeed);
        WarlordSmoke.Prewarm(STEAM_W, STEAM_H, steamSeed);
    }

    /// <summary>Adds a puff of exhaust that rolls off over the ground to either side, and melts snow on the pad.</summary>
    /// <param name="power">Power of the engine, from 0 to 1.</param>
    /// <param name="slowest">Pixels per second of the slowest puff at full power; "fastest" is that of the fastest.</param>
    public void AddRollingPuff(Random rnd, float axisX, float power, float slowest, float fastest)
    {
        int side = rnd.Next(2) * 2 - 1;
        float speed = Maths.Lerp(0.4f, 1, power) * Vary(slowest, fastest);
        Smoke.Add(new(axisX + side * Vary(0, 24), Vary(2, 10)), new(side * speed, Vary(4, 50)), life: Vary(2.4f, 4.2f),
            size: Vary(3.5f, 6.5f), drag: 1.4f, rise: Vary(6, 14), jit: 22, amt: 1);
        SnowCore.Scorch(axisX, RocketShape.W / 2, power * MELTS);

        float Vary(float from, float to) => rnd.Vary(from, to);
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
