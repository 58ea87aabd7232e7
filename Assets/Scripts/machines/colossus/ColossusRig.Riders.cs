namespace Tarnwel;

// Heroes ride up and down on its lift.
public partial class ColossusRig
{
    /// <summary>It carries this hero, who no longer walks by himself.</summary>
    [Unbuilt] public static bool Carrying(Protagonist p) => false;

    /// <summary>How much higher than the ground one stands at this place.</summary>
    [Unbuilt] public static float Footing(float x) => 0;
    [Unbuilt] public float SurfaceY(float x) => 0;

    /// <summary>Where the lift holds the hero.</summary>
    [Unbuilt]
    public bool Carries(Protagonist p, out float x, out float y)
    {
        x = y = 0;
        return false;
    }

    /// <summary>How much of a rider at this height hangs out of the hull.</summary>
    [Unbuilt] public float Outside(float y) => 1;

    /// <summary>The hero leaves by the lift.</summary>
    [Unbuilt] public void Disembark(Protagonist p) { }
}
