namespace Tarnwel;

// What the weather does to those who walk and dig in it.
public partial class Weather
{
    /// <summary>Strength of dust, 0 to 1, above which animals hide. Robots have their own number: Robot.DUST_SHELTER.</summary>
    const float SHELTER_DUST = 0.5f;

    /// <summary>Factor on the speed of robots, drones, creatures and animals: below 1 in a dust storm.</summary>
    public static float Slow => I.Alive() is { } w ? Maths.Lerp(1, Maths.Clamp01(Cfg.hurricaneSpeed), w.Dust) : 1;

    /// <summary>Factor on the hero's speed when he walks with a dust storm or against it.</summary>
    /// <param name="dir">Where he walks: below 0 to the left, above 0 to the right; 0 while he stands.</param>
    public static float WindPace(float dir)
    {
        if (dir == 0 || I.Alive() is not { } w || Math.Abs(w.Wind) < 0.05f) return 1;
        return Maths.Lerp(1, w.Wind * dir > 0 ? Cfg.hurricaneTail : Cfg.hurricaneHead, w.Dust);
    }

    /// <summary>
    /// Like Slow, for a player on foot or in his walker. In a room, or away through a portal, there is no storm.
    /// </summary>
    public static float SlowOf(int seat) => World.InWorld(seat) ? Slow : 1;

    /// <summary>Like WindPace, for a player's walker, which no wind reaches in a room or away through a portal.</summary>
    public static float WindPaceOf(int seat, float dir) => World.InWorld(seat) ? WindPace(dir) : 1;

    /// <summary>Factor on the speed of digging: above 1 while stone is wet.</summary>
    public float DigPace => Wetstone ? Math.Max(1, Cfg.rainDig) : 1;

    /// <summary>True while animals hide from a dust storm.</summary>
    public static bool Sheltering => I.Alive() is { Dust: > SHELTER_DUST };
}
