namespace Tarnwel;

public sealed partial class BackdropForge
{
    void ReadKeys()
    {
        // Not by GameInput.Keys, which is null while somebody types: Escape must also close the question with its text field.
        if (!w.MenuOpen && Keyboard.Current is { } keyboard && keyboard[Key.Escape].Down && Escape()) GameInput.EatEscape();
        if (GameInput.Keys is not { } keys || w.MenuOpen || Menu.Open || Scene.Dragging) return;
        if (ask.Open)
        {
            // A click beside the question's field has taken the keyboard from it.
            if (keys[Key.Enter].Down || keys[Key.NumpadEnter].Down) ask.Finish();
            return;
        }
        if (keys[Key.Delete].Down) Scene.Delete();
        if (keys[Key.F5].Down) Refresh();
        if (!keys.Ctrl)
        {
            if (keys[Key.Q].Down) ZoomCore.ClearManual();
            return;
        }
        if (keys[Key.Z].Down && keys.Shift || keys[Key.Y].Down) Scene.Redo();
        else if (keys[Key.Z].Down) Scene.Undo();
        if (keys[Key.C].Down) Scene.Copy();
        if (keys[Key.V].Down && w.ViewCamera(0).Alive() is { } eye) Scene.PasteAtMouse(eye);
        if (keys[Key.G].Down) AskGroup();
        if (keys[Key.A].Down) Scene.SelectAll();
    }

    /// <summary>
    /// Closes an open menu or question, or ends what the mouse has begun: to place a thing, or to pull a picture's canvas larger
    /// (Pad). Returns false if there was nothing.
    /// </summary>
    bool Escape()
    {
        if (Menu.Open) Menu.Close();
        else if (ask.Open) ask.Close();
        else if (Scene.Placing) Scene.EndPlace(commit: false);
        else if (Scene.PadPending(out _, out _, out _, out _)) Scene.CancelPad();
        else return false;
        return true;
    }
}
