namespace Tarnwel;

/// <summary>The building that prints better backpacks.</summary>
public partial class PackWorkshop : Entity
{
    public enum Phase { Asleep, Waking, Printing, Ready, Handing, Spent }

    const int DOME_HALF = 170;

    public Phase State { get; set; }
    public float DomeHalf => DOME_HALF;

    [Unbuilt] public void Init(float x) => Object.Active = false;
    [Unbuilt] public PackWorkshopSave Capture() => null;
    [Unbuilt] public void Restore(PackWorkshopSave s) { }

    /// <summary>Nobody flies off with the smallest backpack, and the workshop goes out.</summary>
    [Unbuilt] public static void OnLiftoff(World w) { }

    [Unbuilt] public void DebugCell(int cell) { }
    [Unbuilt] public void DebugReady() { }
}
