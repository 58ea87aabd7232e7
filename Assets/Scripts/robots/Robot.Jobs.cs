namespace Tarnwel;

public partial class Robot
{
    /// <summary>Miners are to dig this deposit.</summary>
    [Unbuilt] public static bool WantsDig(OreNode find) => false;
    [Unbuilt] public static bool WantsDig(Rock find) => false;
    [Unbuilt] public static bool WantsDig(IronPile find) => false;

    /// <summary>The garden dome that the gardeners keep to.</summary>
    [Unbuilt] public static Prop DomeOf(World w) => null;

    /// <summary>Works at the tree or rides its lift.</summary>
    [Unbuilt] public bool TreeBusy => false;

    /// <summary>What it does there, in words.</summary>
    [Unbuilt] public string TreeDuty() => "";

    /// <summary>Has to come out of the tree.</summary>
    [Unbuilt] public void QuitTree() { }

    /// <summary>Where a piece of the titan is pulled to.</summary>
    [Unbuilt] public static float HaulDest(World w, float from) => 0;
}
