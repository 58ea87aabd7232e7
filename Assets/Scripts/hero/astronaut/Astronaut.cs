namespace Tarnwel;

/// <summary>The pilot on foot.</summary>
[NotSaved("где стоит пилот, пишет его возвращение к шагоходу (AstroEscape.Capture)")]
public partial class Astronaut : PlayerBody, World.ICamTarget
{
    /// <summary>Where his holograms stand, with x along his facing.</summary>
    public static readonly Vector2 HoloPoint = new(1, 19);

    /// <summary>The first player's.</summary>
    [Unbuilt] public static Astronaut I => null;
    [Unbuilt] public static Astronaut Second => null;
    [Unbuilt] public static Astronaut Of(int seat) => null;

    /// <summary>The first player's pilot is out of the walker.</summary>
    [Unbuilt] public static bool Active => false;

    /// <summary>He is out, but inside a machine or a cabin.</summary>
    [Unbuilt] public static bool Hidden => false;

    /// <summary>He is out and to be seen.</summary>
    [Unbuilt] public static bool Out => false;

    public bool IsActive { get; private set; }
    public bool IsHidden { get; private set; }
    public bool IsOut => IsActive && !IsHidden;

    /// <summary>Pixels that the player has gone on foot.</summary>
    [Unbuilt] public float DrivenPx => 0;

    /// <summary>A scripted walk has come to its end.</summary>
    [Unbuilt] public bool Arrived => false;
    [Unbuilt] public Rect BoardRect => default;

    [Unbuilt] public static Astronaut Make(World world, int seat) => null;

    /// <summary>Out of the walker, still hidden.</summary>
    [Unbuilt] public void Enter() { }
    [Unbuilt] public void Place(float x, int face) { }

    /// <summary>Out, to be seen, and steered by the player.</summary>
    [Unbuilt] public void Free(float x, int face) { }
    [Unbuilt] public void Hide() { }
    [Unbuilt] public void Hold(bool on) { }
    [Unbuilt] public void WalkTo(float x, int face) { }
    [Unbuilt] public void StopWalk() { }

    /// <summary>Neither on foot nor hidden any more.</summary>
    [Unbuilt] public void Gone() { }

    /// <summary>Off the ground; his walker goes on at this place.</summary>
    [Unbuilt] public void Board(float x, int face) { }
}
