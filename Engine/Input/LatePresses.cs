namespace Tarnwel.Engine;

/// <summary>
/// Presses that came in frames without scripts. The next frames with scripts get them one by one, so that menus take them in
/// their order; what is pressed meanwhile waits behind them.
/// </summary>
public static class LatePresses
{
    readonly record struct Change(ButtonControl Button, bool Down, bool Up);

    static readonly Queue<Change[]> waiting = [];

    /// <summary>What came in this frame itself, when the scripts are shown something else.</summary>
    static Change[] own = [], shown = [];

    /// <summary>No scripts run in the coming frames.</summary>
    public static bool Gather { get; set; }

    internal static void BeginFrame()
    {
        own = shown = [];
        if (!Gather && waiting.Count == 0) return;
        own = [.. Devices.All.SelectMany(static d => d.Buttons).Where(static b => b.Down || b.Up)
            .Select(static b => new Change(b, b.Down, b.Up))];
        if (own.Length > 0) waiting.Enqueue(own);
        if (Gather) return;
        shown = waiting.Dequeue();
        Replace(own, shown);
    }

    /// <summary>After the scripts, restores the presses of this frame itself for the code that runs later.</summary>
    public static void EndScripts() => Replace(shown, own);

    public static void Forget()
    {
        Gather = false;
        waiting.Clear();
    }

    static void Replace(Change[] old, Change[] now)
    {
        foreach (var change in old) change.Button.Show(false, false);
        foreach (var change in now) change.Button.Show(change.Down, change.Up);
    }
}
