namespace Tarnwel;

// Mouse and finger on the main page and in the settings.
public sealed partial class ReleaseMenu
{
    /// <summary>Way, as a share of the screen's height, from which on a finger counts as swiping.</summary>
    const float FINGER_SWIPE = 0.03f;

    /// <summary>The volume that follows the pointer.</summary>
    Item dragging;

    /// <summary>A finger went down on this row at that place, when its value was so.</summary>
    Item fingerRow;
    Vector2 fingerFrom;
    int fingerStart;
    bool fingerMoved;

    /// <summary>False when the pointer does nothing, and the keys may.</summary>
    bool UsePointer(Item hovered, Vector2 at)
    {
        var mouse = GameInput.MenuMouse;
        bool held = mouse is { Left.Held: true };
        if (diffPlate.Dragging) DragSkull(at, held);
        else if (dragging != null) DragLevel(at, held);
        else if (fingerRow != null) Finger(at, held);
        else if (mouse is { Left.Down: true } && hovered != null) Press(hovered, at, mouse == TouchPad.Twin);
        else return false;
        return true;
    }

    void DragSkull(Vector2 at, bool held)
    {
        if (held) diffPlate.DragTo(at);
        else diffPlate.Drop();
    }

    void DragLevel(Vector2 at, bool held)
    {
        if (held) Set(dragging, LevelAt(dragging, at.X));
        else dragging = null;
    }

    void Press(Item it, Vector2 at, bool finger)
    {
        sel = PageItems.IndexOf(it);
        if (it.Squares != null)
        {
            dragging = it;
            Set(it, LevelAt(it, at.X));
        }
        else if (Locked(it)) { }
        else if (finger && it.Kind is Kind.Difficulty or Kind.Scale)
            (fingerRow, fingerFrom, fingerMoved, fingerStart) = (it, at, false, ValueOf(it));
        else if (it.Kind == Kind.Difficulty) DifficultyClick(at);
        else if (it.Kind == Kind.Scale) ScaleClick(it, at);
        else Activate(it);
    }

    static int ValueOf(Item it) => it.Kind == Kind.Scale ? ReleaseMode.Scale : ReleaseMode.Difficulty;

    /// <summary>A swipe changes the value by one, however far it goes; a tap chooses what it hits.</summary>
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
