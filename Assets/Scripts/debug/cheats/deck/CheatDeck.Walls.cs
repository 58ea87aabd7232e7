namespace Tarnwel;

// Lets walls rise and fall at once, by the menu or by Shift+W.
public static partial class CheatDeck
{
    /// <summary>Seconds for which the key must be held to bring a wall down.</summary>
    const float WALL_HOLD = 1;

    /// <summary>Seconds for which the key has been held; −1 while it isn't, or while that has no effect.</summary>
    [Lasting(Because.TOOL)] static float wallHeld = -1;

    /// <summary>True once this press of the key is used up: it has broken a wall, or the key didn't work meanwhile.</summary>
    [Lasting(Because.TOOL)] static bool wallBroke;

    /// <summary>Raises the nearest wall after a short press of the key, and breaks it after a long one.</summary>
    public static void WallKey(float dt)
    {
        bool able = WallKeyWorks;
        if (!GameInput.WallKeyHeld())
        {
            if (wallHeld >= 0 && !wallBroke && able) RaiseWall();
            (wallHeld, wallBroke) = (-1, false);
        }
        else if (!able) (wallHeld, wallBroke) = (-1, true);
        else if (!wallBroke)
        {
            wallHeld = wallHeld < 0 ? 0 : wallHeld + dt;
            if (wallHeld < WALL_HOLD) return;
            wallBroke = true;
            BreakWall();
        }
    }

    /// <summary>Whether the key may do anything now: not in a menu or screen, at the factory's door, or with a pilot in a titan.</summary>
    static bool WallKeyWorks =>
        W is { InScreen: false, MenuOpen: false, GameOver: false } w && w.hero.Lives() && !TitanField.Busy &&
        !(w.Factory.Lives() && w.Factory.AtDoor(w.hero));

    /// <summary>Finishes the next tier of the nearest wall that can still grow, at once and for free.</summary>
    public static void RaiseWall()
    {
        if (Nearest(wall => wall.Pending || wall.Level < Wall.TIERS) is not { } wall || !wall.Pending && !wall.Order()) return;
        wall.Build(float.MaxValue);
        wall.ReleaseCrew();
    }

    /// <summary>Brings down the nearest wall, even one that is only being built.</summary>
    public static void BreakWall()
    {
        if (Nearest(wall => wall.Pending || wall.Level > 0) is { } wall) wall.Damage(wall.Hp + 1);
    }

    static Wall Nearest(Predicate<Wall> fits)
    {
        if (Player is not { } player) return null;
        Wall nearest = null;
        foreach (var wall in W.Walls)
            if (fits(wall) && (nearest == null || Math.Abs(wall.X - player.X) < Math.Abs(nearest.X - player.X))) nearest = wall;
        return nearest;
    }
}
