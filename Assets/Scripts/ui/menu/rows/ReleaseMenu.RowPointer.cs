namespace Tarnwel;

// Mouse and finger on the main page and in the settings.
public sealed partial class ReleaseMenu
{
    /// <summary>Distance, as a share of the screen's height, from which a finger counts as swiping.</summary>
    const float FINGER_SWIPE = 0.03f;

    /// <summary>The volume setting that is being dragged.</summary>
    Item dragging;

    /// <summary>The difficulty's or the scale's row while a finger is on it; null otherwise.</summary>
    Item fingerRow;

    /// <summary>Where the finger went down.</summary>
    Vector2 fingerFrom;

    /// <summary>Value of the finger's row when the finger went down.</summary>
    int fingerStart;

    /// <summary>Whether the finger has swiped, and so changed the value.</summary>
    bool fingerMoved;

    /// <summary>Handles the pointer; returns false if it neither presses nor drags anything, so that Enter may act.</summary>
    bool UsePointer(Item hovered, Vector2 at)
    {
        var mouse = Pointer;
        bool held = mouse is { Left.Held: true };
        if (diffPlate.Dragging) DragSkull(at, held);
        else if (dragging != null) DragLevel(at, held);
        else if (fingerRow != null) Finger(at, held);
        else if (mouse is { Left.Down: true } && hovered != null) Press(hovered, at, finger: mouse == TouchPad.Twin);
        else return false;
        return true;
    }

    /// <summary>Ends all dragging. A finger that rests on a row then chooses nothing when it lifts.</summary>
    void EndDrags()
    {
        diffPlate.Drop();
        dragging = fingerRow = null;
    }

    /// <summary>Drags the skull that marks the chosen difficulty.</summary>
    void DragSkull(Vector2 at, bool held)
    {
        if (held) diffPlate.DragTo(at);
        else diffPlate.Drop();
    }

    /// <summary>Drags a volume.</summary>
    void DragLevel(Vector2 at, bool held)
    {
        if (held) Set(dragging, LevelAt(dragging, at.X));
        else dragging = null;
    }

    void Press(Item item, Vector2 at, bool finger)
    {
        sel = PageItems.IndexOf(item);
        bool isVolume = item.Squares != null;
        if (isVolume)
        {
            dragging = item;
            Set(item, LevelAt(item, at.X));
        }
        else if (Locked(item)) { }
        else if (finger && item.Kind is Kind.Difficulty or Kind.Scale)
            (fingerRow, fingerFrom, fingerMoved, fingerStart) = (item, at, false, ValueOf(item));
        else if (item.Kind == Kind.Difficulty) DifficultyClick(at);
        else if (item.Kind == Kind.Scale) ScaleClick(item, at);
        else Activate(item);
    }

    static int ValueOf(Item item) => item.Kind == Kind.Scale ? ReleaseMode.Scale : ReleaseMode.Difficulty;

    /// <summary>Handles a finger: a swipe changes the value by one, however far it goes; a tap chooses what it hits.</summary>
    void Finger(Vector2 at, bool held)
    {
        bool scale = fingerRow.Kind == Kind.Scale;
        float way = at.X - fingerFrom.X;
        if (held && !fingerMoved && Math.Abs(way) > FINGER_SWIPE * Display.Height)
        {
            fingerMoved = true;
            int value = fingerStart + Math.Sign(way);
            if (scale) SetScale(value);
            else SetDifficulty(value);
        }
        if (held) return;
        if (!fingerMoved && scale) ScaleClick(fingerRow, fingerFrom);
        else if (!fingerMoved) diffPlate.Pick(fingerFrom);
        fingerRow = null;
    }
}
