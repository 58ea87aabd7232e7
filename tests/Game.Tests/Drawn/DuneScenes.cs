using Tarnwel;
using static Game.Tests.Creatures.Dunes;

namespace Game.Tests.Drawn;

/// <summary>Moments of the fleas, the flyers and the soft sand.</summary>
static class DuneScenes
{
    /// <summary>Launch keys. The hero begins at world x 1400: "--at" is a place, no hour.</summary>
    public const string DAY = "--biome=desert --peace --at=1400", NIGHT = DAY + " --night";

    /// <summary>Size of a flock of fleas.</summary>
    const string FIVE = "5";

    static void Fleas(World w) => LetOut<SandFleas>(w, BeastParts.SandFleas, w.hero.X + 75, FIVE);

    /// <summary>Lets out a saltwing, which is a flying ray.</summary>
    public static void Ray(World w) => LetOut<Saltwing>(w, BeastParts.Saltwing, w.hero.X + 150);
    public static void Whale(World w) => LetOut<Sandwhale>(w, BeastParts.Sandwhale, w.hero.X + 170);

    public static void FleasAtWall(World w)
    {
        float x = BuildWall(w, side: 1).X;
        SceneTable.GoTo(w, x - 290);
        LetOut<SandFleas>(w, BeastParts.SandFleas, x + 70, FIVE);
    }

    public static void Squash(World w)
    {
        Fleas(w);
        SandFleas.SquashUnder(w, w.hero.X + 80, w.hero.X + 150, dir: 1);
    }

    /// <summary>Puts up a robot, and covers it with sand as if a lump had struck it.</summary>
    public static void Coat(World w)
    {
        var robot = Bait(w, w.hero.X + 70, hp: 50);
        SandCoat.On(robot, new(robot.X, robot.Top));
    }

    /// <summary>The faint picture of a sunk walker's feet, which shows through the sand.</summary>
    public static object SunkFeet(World w) =>
        w.hero.Object.GetAll<SpriteRenderer>().First(layer => layer.Enabled && layer.Object.Name == "sand_ghost");

    /// <summary>Whether the saltwing shows the last frame before a sting hits.</summary>
    public static bool Stings(World w) =>
        Scenes.First<Saltwing>().Spr.Sprite == Tex.Frames("saltwing_sting_down")[Saltwing.HIT_FRAME - 1];
}
