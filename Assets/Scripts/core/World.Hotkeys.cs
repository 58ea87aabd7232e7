namespace Tarnwel;

// The keys that work while one plays, and the factory's door.
public partial class World
{
    internal Hotkeys Hotkeys => field ??= new(this);

    FactoryGate FactoryGate => field ??= new(this);

    /// <summary>
    /// Whether a point lies on the arrow that invites into the factory. It hovers at x, with its lower end at height "bottom".
    /// </summary>
    public static bool InArrow(Vector2 at, float x, float bottom)
    {
        // Pixels from the arrow's lower end within which a point counts as on it: to each side, down and up.
        const float ASIDE = 15, DOWN = 6, UP = 27;
        return Math.Abs(at.X - x) < ASIDE && at.Y > bottom - DOWN && at.Y < bottom + UP;
    }
}
