namespace Tarnwel;

// The page where a second player joins, here or over the network.
public sealed partial class ReleaseMenu
{
    /// <summary>Where the choice can stand.</summary>
    public enum Stop { TopDevice, TopColor, BottomDevice, BottomColor, Plus, Here, Net, Reinvite, Leave, Back }

    [Lasting(MEMORY)] static Stop? lastCoop;

    UiObject coopPage;
    Stop stop;

    [Unbuilt] void BuildCoop() => coopPage = NewRect(Root, "coop");
    [Unbuilt] void OpenCoop() { }
    [Unbuilt] void UpdateCoop(bool back) { }
    [Unbuilt] void LayoutCoop() { }
    [Unbuilt] void PaintCoop() { }
    [Unbuilt] static int CoopSides(Item it) => 0;
}
