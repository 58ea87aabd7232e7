namespace Tarnwel;

/// <summary>
/// The scene's one world: it builds everything, runs the frame in its order and returns what is where.
/// Its concerns lie in the areas that they serve.
/// </summary>
[RunOrder(-100)]
public sealed partial class World : Component
{
    public static World I;

    /// <summary>What everything that light falls on is drawn with.</summary>
    public static Material LitMaterial;

    /// <summary>Reports what the cameras and the painter do.</summary>
    [Lasting(Because.LAUNCH_KEY)]
    public static bool CamTrace;

    protected override void OnGone()
    {
        EndViews();
        Tex.ForgetGiants();
    }
}
