namespace Tarnwel;

public partial class Robot
{
    /// <summary>Miners are to dig this deposit.</summary>
    [Unbuilt] public static bool WantsDig(OreNode find) => false;
    [Unbuilt] public static bool WantsDig(Rock find) => false;
    [Unbuilt] public static bool WantsDig(IronPile find) => false;

    /// <summary>The garden dome that the gardeners keep to.</summary>
    [Unbuilt] public static Prop DomeOf(World w) => null;

    /// <summary>Where a piece of the titan is pulled to.</summary>
    [Unbuilt] public static float HaulDest(World w, float from) => 0;
}
