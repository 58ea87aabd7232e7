namespace Tarnwel;

/// <summary>Shows how a twister throws a walker or a robot up for a moment. In play the body keeps its place.</summary>
public struct TwisterToss
{
    /// <summary>Share of a hop in which the body rises.</summary>
    const float UP = 0.25f;

    /// <summary>Seconds after a hop in which there is no other.</summary>
    const float COOLDOWN = 0.8f;

    /// <summary>
    /// t: seconds until the hop ends; 0 or less without one. While it is above dur, the hop hasn't begun yet. dur: seconds of the
    /// hop.
    /// </summary>
    float t, dur;

    /// <summary>Height of the hop in pixels.</summary>
    float height;

    /// <summary>Seconds until the next hop is possible.</summary>
    float cool;

    static GameConfig.WeatherCfg Cfg => GameConfig.I.weather;

    /// <summary>
    /// Throws all into the air who stand in a twister of this half width, but nobody in a room, a building or a greater machine,
    /// and no walker that a scene leads: a workshop's arm aims at its back, or its pilot climbs there.
    /// </summary>
    public static void Sweep(float x, float half)
    {
        if (World.I.Alive() is not { } world) return;
        foreach (var robot in world.Robots)
            if (robot.Lives() && !robot.Sheltered && Math.Abs(robot.X - x) < half) robot.TwisterHop.Touch();
        foreach (var walker in world.Walkers())
            if (!walker.InCutscene && !walker.Concealed && !PilotClimbs(walker) && Math.Abs(walker.X - x) < half)
                walker.TwisterHop.Touch();
    }

    /// <summary>Whether the walker's pilot is climbing out of it or in.</summary>
    static bool PilotClimbs(Protagonist walker) =>
        TitanField.ShowsPilotOf(walker) || AstroEscape.Of(walker.SeatNo) is { Out: false };

    /// <summary>Begins a hop, unless there is or was one just now.</summary>
    public void Touch()
    {
        if (t > 0 || cool > 0) return;
        height = Math.Max(Cfg.twisterHop, 0) * SharedRandom.Range(0.7f, 1.2f);
        // As in any throw, the time grows with the root of the height.
        dur = Math.Max(Cfg.twisterHopTime, 0.1f) * MathF.Sqrt(Math.Max(height / Math.Max(Cfg.twisterHop, 1), 0.25f));
        t = dur + SharedRandom.Range(0f, 0.12f);
    }

    /// <summary>Moves the hop on. Returns the body's height in pixels.</summary>
    public float Step(float dt)
    {
        if (cool > 0) cool -= dt;
        if (t <= 0) return 0;
        t -= dt;
        if (t <= 0)
        {
            cool = COOLDOWN;
            return 0;
        }
        float done = 1 - Math.Min(t / dur, 1), fromTop = done < UP ? 1 - done / UP : (done - UP) / (1 - UP);
        return (1 - fromTop * fromTop) * height;
    }
}
