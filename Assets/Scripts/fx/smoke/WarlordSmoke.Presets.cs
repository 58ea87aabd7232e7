namespace Tarnwel;

// The usual kinds of smoke at the ground.
public partial class WarlordSmoke
{
    /// <summary>Puffs in each of an impact's two waves.</summary>
    const int WAVE = 80;

    /// <summary>Adds a wisp of something that smoulders.</summary>
    public void Wisp(float x, float ground) =>
        Add(new(x + Rand(-5, 5), ground + 1), new(Rand(-3, 3), Rand(8, 16)),
            life: 2.6f, size: Rand(1.8f, 2.8f), drag: 0.5f, rise: 2, jit: 12, amt: 1);

    /// <summary>Adds the dust of something heavy that hits the ground: one wave runs along it, one goes up.</summary>
    public void Impact(float x, float ground)
    {
        for (int i = 0; i < WAVE; i++)
        {
            float side = Side();
            Add(new(x + side * Rand(0, 6), ground + Rand(1, 7)), new(side * Rand(30, 420), Rand(0, 30)),
                life: Rand(1.4f, 3.4f), size: Rand(2.5f, 5), drag: 3.2f, rise: 7, jit: 30, amt: 1);
        }
        for (int i = 0; i < WAVE; i++)
            Add(new(x + Rand(-6, 6), ground + Rand(0, 8)), new(Rand(-70, 70), Rand(15, 150)),
                life: Rand(1.4f, 3), size: Rand(2.5f, 5.5f), drag: 2.8f, rise: 4, jit: 40, amt: 1);
    }

    /// <summary>Adds the dust that a foot raises, in n puffs.</summary>
    public void Kick(float x, float ground, int n)
    {
        for (int i = 0; i < n; i++)
            Add(new(x + Rand(-2, 2), ground + 2), new(Rand(-25, 25), Rand(8, 30)),
                life: Rand(0.9f, 1.5f), size: Rand(1.5f, 2.4f), drag: 2, rise: 3, jit: 15, amt: 0.5f);
    }

    /// <summary>Adds dust that runs off to both sides.</summary>
    /// <param name="n">Number of puffs.</param>
    /// <param name="spread">Pixels from x within which puffs start.</param>
    /// <param name="speed">Pixels per second of the fastest puff.</param>
    public void Puffs(float x, float ground, int n, float spread, float speed)
    {
        for (int i = 0; i < n; i++)
        {
            float side = Side();
            Add(new(x + side * Rand(2, spread), ground + 2), new(side * Rand(0.3f * speed, speed), Rand(4, 20)),
                life: Rand(1, 1.8f), size: Rand(1.6f, 3), drag: 2.6f, rise: 2, jit: 15, amt: 0.5f);
        }
    }

    float Side() => Rand(0, 1) < 0.5f ? -1 : 1;
}
