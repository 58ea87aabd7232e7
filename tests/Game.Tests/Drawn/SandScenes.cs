using Tarnwel;
using static Game.Tests.Creatures.Dunes;

namespace Game.Tests.Drawn;

/// <summary>Moments of the roller and the periscope.</summary>
static class SandScenes
{
    public const string DAY = "--biome=desert --peace", NIGHT = DAY + " --night";

    public static void Roll(World w) => LetOut<Roller>(w, BeastParts.Roller, 1500);
    public static void Prowl(World w) => LetOut<Periscope>(w, BeastParts.Periscope, 1500);

    /// <summary>A periscope at its post, with the hero between it and the wall.</summary>
    public static void Post(World w)
    {
        float edge = BuildWall(w, side: 1).X;
        SceneTable.GoTo(w, edge + 130);
        LetOut<Periscope>(w, BeastParts.Periscope, edge + GameConfig.I.enemies.periscopeStandoff);
    }

    public static bool Watches(World w) => Scenes.First<Periscope>().Doing == Periscope.Act.Watch;

    /// <summary>A lump that the periscope has thrown is low enough to be in the picture.</summary>
    public static bool Falls(World w) => Watches(w) && Scenes.First<SandShell>().Object.Position.Y < 100;

    /// <summary>
    /// Kills the periscope as soon as it watches. Its eye pops off 76 pixels up. Returns whether that flies clear above the trunk
    /// by now.
    /// </summary>
    public static bool PopEye(World w)
    {
        if (Watches(w)) Scenes.First<Periscope>().Slay();
        return Scenes.First<PeriscopeEye>()?.Object.Position.Y > 105;
    }
}
