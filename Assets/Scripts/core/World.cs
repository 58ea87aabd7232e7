namespace Tarnwel;

/// <summary>
/// The scene's one world: it builds everything, updates it in a fixed order in each frame, and knows where each thing is.
/// Its other files are in the folders of the features that they belong to.
/// </summary>
[RunOrder(-100)]
public sealed partial class World : Component
{
    public static World I;

    /// <summary>The material of everything that light falls on.</summary>
    public static Material LitMaterial;

    /// <summary>The material of what shines by itself, or is shown in its plain colours.</summary>
    public static Material UnlitMaterial => unlit = unlit.Alive() ?? Assets.Load<Material>("Materials/SpriteUnlit");
    [Lasting(Because.ASSET)] static Material unlit;

    /// <summary>
    /// True to write into the log what the cameras and the painter do, and which sheets and sounds are loaded only during play.
    /// </summary>
    [Lasting(Because.LAUNCH_KEY)]
    public static bool CamTrace;

    protected override void OnGone()
    {
        EndViews();
        Tex.ForgetGiants();
    }
}
