namespace Tarnwel;

// What each building defines for its own screen: its rows, its lift and its looks.
public partial class AssemblyScreen
{
    protected abstract int RowCount { get; }
    protected abstract string RowTitle(int row);
    protected abstract string RowValue(int row);
    protected abstract int RowIndex(int row);
    protected abstract int RowTotal(int row);

    /// <summary>Goes to the next choice of a row; dir is −1 or 1.</summary>
    public abstract void Step(int row, int dir);

    /// <summary>Whether there is a choice on that side.</summary>
    protected virtual bool CanStep(int row, int dir) => true;
    protected virtual bool CanFinish => true;

    /// <summary>Whether the Action button finishes from any row.</summary>
    protected virtual bool PadConfirms => false;

    protected abstract float LiftX { get; }

    /// <summary>The building that stays lit, its colour then, and whether lamps and the hour leave it alone.</summary>
    protected virtual Entity Spotlight => null;
    protected virtual Color SpotTone => SPOT_DIM;
    protected virtual bool SpotUnlit => false;
    protected virtual void Shade(bool on) { }

    /// <summary>Adds all objects that only the seat that opened the screen may see.</summary>
    protected virtual void Privates(List<SceneObject> into) { }

    /// <summary>Places and moves what stands on the lift.</summary>
    protected abstract void PlaceLift(Vector2 at);

    protected abstract string Caption { get; }

    /// <summary>Whether the screen shows only arrows and the button, without words.</summary>
    protected virtual bool Wordless => false;

    /// <summary>How far the arrows stand from the middle, in units of the interface.</summary>
    protected virtual float ArrowX(int row) => 150;
    protected virtual float ArrowXOut(int row) => ArrowX(row);
    protected virtual float ArrowY(int row) => -ROW_H * row - 190;
    protected virtual float DoneY => -514;

    /// <summary>Whether the arrows stand between the middle and the choices.</summary>
    protected virtual bool ArrowsInward => false;

    /// <summary>Whether left and right step the other way, with the arrows farther out.</summary>
    protected virtual bool Inverted => false;

    /// <summary>Whether the arrows have no plate.</summary>
    protected virtual bool BareArrows => false;

    protected virtual void OnOpened() { }
    protected virtual void OnClosed(bool done) { }

    /// <summary>Called for a click or a tap on the world.</summary>
    protected virtual void PointerPick(Vector2 world) { }

    /// <summary>Returns the row under a point of the world; −1 for none.</summary>
    protected virtual int RowAt(Vector2 world) => -1;

    /// <summary>Whether a finger pulls the row along instead of stepping it.</summary>
    protected virtual bool CanDrag => false;

    /// <summary>
    /// Drag: the finger's whole way since it came down. DragEnd: its speed when it is lifted. Both in units of the world.
    /// </summary>
    protected virtual void Drag(int row, float dx) { }
    protected virtual void DragEnd(int row, float speed) { }
}
