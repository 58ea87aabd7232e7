namespace Tarnwel;

/// <summary>Lets a pilot change between walker and titan, and drives whichever he sits in.</summary>
public sealed partial class TitanSwap
{
    /// <param name="heroAt">Where the walker stands.</param>
    /// <param name="lo">The titan stays between these two.</param>
    /// <param name="external">The world's walker; without one it draws its own.</param>
    [Unbuilt]
    public TitanSwap(SceneObject root, TitanRig rig, float heroAt, float lo, float hi, int order, Protagonist external = null) { }

    [Unbuilt] public float TitanX => 0;
    [Unbuilt] public float HeroX => 0;

    /// <summary>The pilot sits there, and no scene plays.</summary>
    [Unbuilt] public bool InHero => true;
    [Unbuilt] public bool InTitan => false;
    [Unbuilt] public bool Playing => false;

    /// <summary>Walker and titan stand close enough, and nothing else is in the way.</summary>
    [Unbuilt] public bool Near => false;
    [Unbuilt] public bool CanSwap => false;

    /// <summary>How far the view has turned to the titan.</summary>
    [Unbuilt] public float View => 0;

    /// <summary>One frame; answers where the view should look.</summary>
    /// <param name="up">The pilot wants to change over.</param>
    /// <param name="salvo">Orders rockets; without an answer, changing over does.</param>
    [Unbuilt] public float Tick(float dt, float axis, bool up, bool fire, float targetX, bool? salvo = null) => 0;
    [Unbuilt] public void Follow() { }

    /// <summary>Shows that one can climb in.</summary>
    [Unbuilt] public void Invite() { }
    [Unbuilt] public void Resume(float titanX, int face, bool pilot) { }
    [Unbuilt] public void SitInTitan() { }

    /// <summary>The titan is gone.</summary>
    [Unbuilt] public void Lost() { }

    /// <summary>The titan that the pilot on foot can board now.</summary>
    [Unbuilt] public static TitanSwap AstroNear() => null;

    /// <summary>The pilot climbs out, or in, on foot.</summary>
    [Unbuilt] public bool BeginAstroOut() => false;
    [Unbuilt] public void BeginAstroIn() { }
}
