namespace Tarnwel;

// What each building defines for its own screen: the rows, the lift and the looks. Only the robot factory has one, and that is
// wordless: nobody sees a heading, titles, names or dots.
public partial class AssemblyScreen
{
    protected abstract int RowCount { get; }
    protected abstract string RowTitle(int row);

    /// <summary>Name of the row's chosen part.</summary>
    protected abstract string RowValue(int row);

    /// <summary>Index of the row's chosen part, and the number of parts to choose from.</summary>
    protected abstract int RowIndex(int row);
    protected abstract int RowTotal(int row);

    /// <summary>
    /// Steps a row to a neighbouring part. dir: the side to which the parts slide; −1 (left) brings the next higher index.
    /// </summary>
    public abstract void Step(int row, int dir);

    /// <summary>Takes at once the step that still waits for the parts to stand still, if there is one.</summary>
    protected virtual void TakeWaitingStep() { }

    /// <summary>Whether a row has another part in a direction, which counts as in Step.</summary>
    protected virtual bool CanStep(int row, int dir) => true;

    /// <summary>Whether the present choice may be taken. If not, a padlock shows on the button that finishes.</summary>
    protected virtual bool CanFinish => true;

    /// <summary>Whether Action, on a pad or on the keyboard, finishes from any row.</summary>
    protected virtual bool PadConfirms => false;

    /// <summary>World x of the lift on which the choice stands.</summary>
    protected abstract float LiftX { get; }

    /// <summary>The building that stays lit on the dark screen.</summary>
    protected virtual Entity Spotlight => null;

    /// <summary>Colour of the building that stays lit.</summary>
    protected virtual Color SpotTone => SPOT_DIM;

    /// <summary>Whether the lit building's colour ignores lamps and the time of day.</summary>
    protected virtual bool SpotUnlit => false;

    /// <summary>
    /// Called when the building is lit up in front of the dark, and when it gets its own looks back. With two players that can
    /// happen in every frame, as only one of them sees it lit.
    /// </summary>
    /// <param name="on">True for lit, in spite of the method's name.</param>
    protected virtual void Shade(bool on) { }

    /// <summary>Adds the objects on and beside the lift, which only the player who opened the screen may see.</summary>
    protected virtual void Privates(List<SceneObject> into) { }

    /// <summary>
    /// Places and moves what stands on the lift, once per frame. It also takes a step that waited, so with two players over the
    /// network it runs on both machines.
    /// </summary>
    /// <param name="at">The lift's place in the world: <see cref="LiftX"/>, and the height to which it sways now.</param>
    protected abstract void PlaceLift(Vector2 at);

    protected abstract string Caption { get; }

    /// <summary>Whether the screen shows only arrows and the button, without words.</summary>
    protected virtual bool Wordless => false;

    /// <summary>Units of the interface from the middle of the lift to each of a row's arrows, to the left and to the right.</summary>
    protected virtual float ArrowX(int row) => 150;

    /// <summary>Like ArrowX, but for a screen that is <see cref="Inverted"/>.</summary>
    protected virtual float ArrowXOut(int row) => ArrowX(row);

    /// <summary>Y of a row's arrows, in units of the interface from the frame's upper edge (ROOT_TOP); below 0.</summary>
    protected virtual float ArrowY(int row) => -ROW_H * row - 190;

    /// <summary>Y of the button that finishes, measured as for ArrowY.</summary>
    protected virtual float DoneY => -514;

    /// <summary>Whether left and right arrows change sides, so that each points to the middle; not while Inverted.</summary>
    protected virtual bool ArrowsInward => false;

    /// <summary>Whether left and right step the other way; the arrows stand farther out then.</summary>
    protected virtual bool Inverted => false;

    /// <summary>Whether the arrows are drawn without a plate behind them.</summary>
    protected virtual bool BareArrows => false;

    protected virtual void OnOpened() { }

    /// <param name="done">Whether the player finished, and didn't cancel.</param>
    protected virtual void OnClosed(bool done) { }

    /// <summary>Called for a click or a tap on the world.</summary>
    protected virtual void PointerPick(Vector2 world) { }

    /// <summary>Returns the row under a point of the world; −1 for none.</summary>
    protected virtual int RowAt(Vector2 world) => -1;

    /// <summary>Whether a finger pulls the row along instead of stepping it.</summary>
    protected virtual bool CanDrag => false;

    /// <param name="dx">Pixels of the world that the finger has moved since it came down.</param>
    protected virtual void Drag(int row, float dx) { }

    /// <param name="speed">The finger's speed when it let go, in pixels of the world per second.</param>
    protected virtual void DragEnd(int row, float speed) { }
}
