namespace Tarnwel;

// What each building defines for its own screen: its rows, its lift and its looks.
public partial class AssemblyScreen
{
    protected abstract int RowCount { get; }
    protected abstract string RowTitle(int row);
    protected abstract string RowValue(int row);
    protected abstract int RowIndex(int row);
    protected abstract int RowTotal(int row);

    /// <summary>Goes to the next choice of a row; −1 or 1.</summary>
    public abstract void Step(int row, int dir);

    /// <summary>There is a choice on that side.</summary>
    protected virtual bool CanStep(int row, int dir) => true;
    protected virtual bool CanFinish => true;

    /// <summary>Action finishes from any row.</summary>
    protected virtual bool PadConfirms => false;

    protected abstract float LiftX { get; }

    /// <summary>The building that stays lit, its colour then, and whether lamps and the hour leave it alone.</summary>
    protected virtual Entity Spotlight => null;
    protected virtual Color SpotTone => SPOT_DIM;
    protected virtual bool SpotUnlit => false;
    protected virtual void Shade(bool on) { }

    /// <summary>All that is drawn for the seat that opened it, and for nobody else.</summary>
    protected virtual void Privates(List<SceneObject> into) { }

    /// <summary>Places and moves what stands on the lift.</summary>
    protected abstract void PlaceLift(Vector2 at);

    protected abstract string Caption { get; }

    /// <summary>Nothing but arrows and the button.</summary>
    protected virtual bool Wordless => false;

    /// <summary>How far the arrows stand from the middle, in units of the interface.</summary>
    protected virtual float ArrowX(int row) => 150;
    protected virtual float ArrowXOut(int row) => ArrowX(row);
    protected virtual float ArrowY(int row) => -ROW_H * row - 190;
    protected virtual float DoneY => -514;

    /// <summary>The arrows stand between the middle and the choices.</summary>
    protected virtual bool ArrowsInward => false;

    /// <summary>Left and right step the other way, with the arrows farther out.</summary>
    protected virtual bool Inverted => false;

    /// <summary>Arrows without a plate.</summary>
    protected virtual bool BareArrows => false;

    protected virtual void OnOpened() { }
    protected virtual void OnClosed(bool done) { }

    /// <summary>A click or a tap on the world.</summary>
    protected virtual void PointerPick(Vector2 world) { }

    /// <summary>The row under a point of the world, −1 for none.</summary>
    protected virtual int RowAt(Vector2 world) => -1;

    /// <summary>A finger pulls the row along instead of stepping it.</summary>
    protected virtual bool CanDrag => false;

    /// <summary>The finger's whole way since it came down, and its speed when it is lifted, in units of the world.</summary>
    protected virtual void Drag(int row, float dx) { }
    protected virtual void DragEnd(int row, float speed) { }
}
