namespace Tarnwel;

/// <summary>
/// Whether something moves, and whether it started or stopped in this frame. While the game is paused nothing starts or stops.
/// </summary>
public struct Motion
{
    public bool Moving, Began, Ended;

    /// <summary>Call this in every frame, with whether the thing has moved in it.</summary>
    public void Note(bool moved, float dt)
    {
        bool moving = dt > 0 ? moved : Moving;
        (Began, Ended, Moving) = (moving && !Moving, !moving && Moving, moving);
    }
}
