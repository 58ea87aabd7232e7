namespace Tarnwel.Engine;

/// <summary>
/// Keeps the presses of frames in which the game's scripts don't run, if <see cref="Gathering"/> asks for it. The next frames in
/// which they run get them one by one, so that menus see them in their order; newer presses wait behind them.
/// </summary>
public static class LatePresses
{
    /// <summary>A button that went down or up in a frame, or both.</summary>
    /// <param name="Mouse">The mouse that the button belongs to; null for one of another device.</param>
    /// <param name="At">Where the mouse was in that frame. By now it may have left what was clicked.</param>
    readonly record struct Change(ButtonControl Button, bool Down, bool Up, Mouse? Mouse, Vector2 At);

    static readonly Queue<Change[]> waiting = [];

    /// <summary>This frame's own presses, and those that the scripts are shown in their place.</summary>
    static Change[] own = [], shown = [];

    /// <summary>
    /// Set by whoever holds the scripts back and wants the presses kept, as network play does while it waits for the other side.
    /// While the game loads, no scripts run either, but those presses are dropped.
    /// </summary>
    public static bool Gathering { get; set; }

    /// <summary>True while there are presses that the scripts haven't been shown yet.</summary>
    internal static bool Waiting => waiting.Count > 0;

    internal static void BeginFrame()
    {
        own = shown = [];
        if (!Gathering && waiting.Count == 0) return;
        own = [.. Devices.All.SelectMany(ChangesOf)];
        if (own.Length > 0) waiting.Enqueue(own);
        if (Gathering) return;
        shown = waiting.Dequeue();
        Replace(own, shown);
    }

    static IEnumerable<Change> ChangesOf(InputDevice device)
    {
        var mouse = device as Mouse;
        return device.Buttons.Where(static b => b.Down || b.Up)
            .Select(b => new Change(b, b.Down, b.Up, mouse, mouse?.Position ?? default));
    }

    /// <summary>After the scripts, restores the presses of this frame itself for the code that runs later.</summary>
    public static void RestorePresses() => Replace(shown, own);

    /// <summary>Drops the presses that wait, and gathers no more.</summary>
    public static void Forget()
    {
        Gathering = false;
        waiting.Clear();
    }

    static void Replace(Change[] old, Change[] now)
    {
        foreach (var change in old)
        {
            change.Button.Override(down: false, up: false);
            change.Mouse?.ShowAt(null);
        }
        foreach (var change in now)
        {
            change.Button.Override(change.Down, change.Up);
            change.Mouse?.ShowAt(change.At);
        }
    }
}
