namespace Tarnwel;

/// <summary>The starship and its parts in a row, then its launch tower: empty, and with the starship in it.</summary>
public sealed class StarshipStand : Component
{
    /// <summary>Pixels between two things: after the whole starship, after one of its parts, and in front of a tower.</summary>
    const float GAP_FULL = 70, GAP = 24, GAP_TOWER = 80;

    /// <summary>Pixels that stay empty at the edges of two neighbouring sheets, and so are a part of the gap.</summary>
    const float MARGINS = 30;

    /// <summary>Pixels from the left edge of the tower's sheet to the starship's middle.</summary>
    const float SHIP_AXIS = LaunchTower.HALF_W + LaunchTower.ROCKET_AXIS;
    const int ORDER = 4750;
    const string SHIP = "starship_full";

    static readonly string[] ROW = [SHIP, "starship_nose", "starship_cmd", "starship_eng"];

    public static void Spawn(World world, float fromX) =>
        new SceneObject("StarshipStand", world.Stage).Add<StarshipStand>().Build(fromX);

    void Build(float x)
    {
        foreach (string sheet in ROW)
            if (Put(sheet, x, ORDER) is > 0 and var wide) x += wide + (sheet == SHIP ? GAP_FULL : GAP) - MARGINS;
        x += GAP_TOWER;
        x += Tower(x) + GAP_TOWER;
        Tower(x);
        if (Tex.Maybe(SHIP) != null) Put(SHIP, x + SHIP_AXIS - RocketShape.W / 2, ORDER - 1);
    }

    /// <summary>Puts up an empty tower with its left edge at x; returns its width in pixels.</summary>
    float Tower(float x)
    {
        Put("launch_tower_pit", x, ORDER - 2);
        Put("launch_tower_arms", x, ORDER);
        return Put("launch_tower", x, ORDER - 3);
    }

    /// <summary>
    /// Stands a sheet on the ground with its left edge at x; returns its width in pixels, or 0 if it is missing.
    /// </summary>
    float Put(string name, float x, int order)
    {
        if (Tex.Maybe(name) is not [var picture, ..])
        {
            Log.Error("Стенд звездолёта: нет листа " + name);
            return 0;
        }
        Object.AddSprite(name, World.LitMaterial, order, picture, new(Maths.Round(x + picture.Rect.W / 2), 0));
        return picture.Rect.W;
    }
}
