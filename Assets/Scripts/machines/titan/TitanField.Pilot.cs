namespace Tarnwel;

// Who sits in the titan.
public partial class TitanField
{
    /// <summary>A seat that sits down as soon as there is a titan; -1 for none.</summary>
    [Party] public static int PilotDue = -1;

    [Unbuilt] public int PilotSeat { get; private set; }
    [Unbuilt] public TitanPilot PilotBody { get; private set; }

    /// <summary>A player drives it, or is already climbing in.</summary>
    [Unbuilt] public bool Pilot => false;

    /// <summary>Somebody is in it or changing over.</summary>
    [Unbuilt] public static bool Busy => false;
    [Unbuilt] public static bool SeatIn(int seat) => false;

    /// <summary>Puts a seat back where a save had it.</summary>
    [Unbuilt] public static void ResumePilot(int seat) { }
    [Unbuilt] public void SeatLeft(int seat) { }
    [Unbuilt] public void CheatLeave(int seat) { }
    [Unbuilt] public void DebugBoard(int seat) { }
}
