namespace Tarnwel;

/// <summary>The veil over the screen while a world loads, saves or changes.</summary>
public sealed partial class LoadScreen : Component
{
    public static readonly Color VEIL = new(19 / 255f, 19 / 255f, 19 / 255f, 1);

    /// <summary>The world that boots goes on from a save.</summary>
    [Lasting("передаётся в следующий мир")] public static bool Resuming;

    /// <summary>It belongs to another slot, and the party before it was saved.</summary>
    [Lasting("передаётся в следующий мир")] public static bool SlotSwitch, SlotSaved;

    /// <summary>Anything of it is on the screen, even while it fades.</summary>
    [Unbuilt] public bool Visible => false;
    [Unbuilt] public bool Showing => false;
    [Unbuilt] public bool Booting => false;

    [Unbuilt] public void Init() { }

    /// <summary>Covers the screen, then runs this.</summary>
    [Unbuilt] public void Show(bool saving, Action then) { }
    [Unbuilt] public void Boot() { }
    [Unbuilt] public void BootStep(float k, float dt) { }
    [Unbuilt] public void BootDone() { }

    /// <summary>Darkens the screen, then runs this.</summary>
    [Unbuilt] public void Dim(Action then) { }

    /// <summary>Shows it to look at, until a click.</summary>
    [Unbuilt] public static void Try() { }
}
