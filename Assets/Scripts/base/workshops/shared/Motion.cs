namespace Tarnwel;

/// <summary>
/// Whether something moves, and whether it began or ended to in this frame. A pause neither stops nor starts it.
/// </summary>
public struct Motion
{
    public bool Moving, Began, Ended;

    public void Note(bool moved, float dt)
    {
        bool moving = dt > 0 ? moved : Moving;
        (Began, Ended, Moving) = (moving && !Moving, !moving && Moving, moving);
    }
}
