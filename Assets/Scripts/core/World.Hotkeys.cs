namespace Tarnwel;

// The keys that work while one plays, and the factory's door.
public partial class World
{
    internal Hotkeys Hotkeys => field ??= new(this);

    FactoryGate FactoryGate => field ??= new(this);

    /// <summary>
    /// Whether a point lies on the arrow that invites into the factory. It hovers at x, with its lower end at height "bottom".
    /// </summary>
    public static bool InArrow(Vector2 at, float x, float bottom) =>
        Math.Abs(at.X - x) < 15 && at.Y > bottom - 6 && at.Y < bottom + 27;
}
