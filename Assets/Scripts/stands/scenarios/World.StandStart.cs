namespace Tarnwel;

public sealed partial class World
{
    /// <summary>
    /// Orders the stand that was open before the scene was loaded again, or else the one that a launch key asked for. It opens a
    /// little later.
    /// </summary>
    void BeginStand()
    {
        // A loaded party doesn't go on in space: the stand would get the sky of the orbital platform.
        aloftResume = 0;
        if (Sandbox.Remember is { } last) startPreset = last;
        Sandbox.Remember = null;
        Sandbox.StartWith(startPreset, StandTest);
    }

    /// <summary>What a launch key wants to run on the stand once it is open: a test or a show; null for none.</summary>
    Action StandTest =>
        boxTest       ? Sandbox.SelfTest
        : propShow != null ? () => Under<PropShow>(Stage).Init(this, propShow)
        : peckTest    ? Polygon.PeckTest
        : orbFixTest  ? Yard.OrbFixTest
        : orbWreck    ? Yard.OrbWreckStand
        : aimTest     ? Polygon.AimTest
        : rocketFrogs ? Polygon.RocketFrogs
        : orbKillTest ? Polygon.OrbKillTest
        : orbDie      ? Polygon.OrbDieStand
        : demo && startPreset == Sandbox.Preset.Polygon ? Polygon.Demo
        : null;
}
