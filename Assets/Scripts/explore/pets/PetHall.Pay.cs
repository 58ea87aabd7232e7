namespace Tarnwel;

/// <summary>
/// A pet is bought plank by plank on its pedestal in the lab, and sold back the same way; i is its place, from 0 to 7.
/// </summary>
public static partial class PetHall
{
    /// <summary>The order of the pedestals.</summary>
    public static readonly string[] Places = ["miner", "repair", "rocket", "bank", "flame", "aurora", "doctor", "wave"];

    /// <summary>Where the pet's pedestal stands among the others.</summary>
    [Unbuilt] public static int PlaceOf(int i) => i;

    /// <summary>The planks it costs, and those that lie on the pedestal.</summary>
    [Unbuilt] public static int Price(int i) => 0;
    [Unbuilt] public static int Paid(int i) => 0;

    [Unbuilt] public static bool CanPay(int i) => false;
    [Unbuilt] public static void Pay(int i, int seat) { }

    /// <summary>A plank leaves the pedestal; then it has reached its taker, or comes back.</summary>
    [Unbuilt] public static bool CanRefund(int i) => false;
    [Unbuilt] public static void Refund(int i) { }
    [Unbuilt] public static void Taken(int i) { }
    [Unbuilt] public static void Unrefund(int i) { }

    /// <summary>How many planks of a would move to b, and the move itself: the seat gives one pet for another.</summary>
    [Unbuilt] public static int SwapShare(int a, int b) => 0;
    [Unbuilt] public static void Swap(int a, int b, int seat, int extra) { }
}
