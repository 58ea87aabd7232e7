namespace Tarnwel;

/// <summary>A screen on which something is put together row by row, before the building that makes it.</summary>
public abstract partial class AssemblyScreen : Component
{
    [Unbuilt] public bool IsOpen { get; private set; }

    /// <summary>The seat that opened it.</summary>
    [Unbuilt] public int SeatIndex { get; private set; }

    /// <summary>Two play, so the world goes on behind it.</summary>
    [Unbuilt] public bool Shared { get; private set; }

    [Unbuilt] public int Rows => 0;

    /// <summary>The number after the last row is the button.</summary>
    [Unbuilt] public int SelectedRow => 0;

    [Unbuilt] public void Init() { }
    [Unbuilt] public void Open(int seat) { }
    [Unbuilt] public void Finish() { }
    [Unbuilt] public void Cancel() { }
    [Unbuilt] public void Close() { }

    /// <summary>1 in a view that an open screen darkens.</summary>
    [Unbuilt] public static float ViewDim(int view) => 0;
}
