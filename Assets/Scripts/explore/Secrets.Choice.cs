namespace Tarnwel;

/// <summary>Things inside a room offer themselves to the hero's beam; the nearest wins.</summary>
public static partial class Secrets
{
    /// <summary>What the seat's hero would act on now.</summary>
    [Unbuilt] public static object Chosen(int seat) => null;

    /// <summary>Nothing farther than this draws the beam while something is chosen.</summary>
    [Unbuilt] public static float ChosenDist(int seat) => 0;
    public static bool Partner(int seat) => Chosen(seat) != null;
}
