namespace Tarnwel;

/// <summary>The smoke that deaths leave.</summary>
public static partial class DemiseSmoke
{
    public enum Kind { Coal, Ash, Blood }

    [Unbuilt]
    public static void Puff(Kind kind, Vector2 at, float r, float grow, float life, float alpha, float rise, float drift,
        int order) { }

    /// <summary>Makes all smoke fields beforehand, far from where the game is played.</summary>
    [Unbuilt] public static void Warm(float farX) { }
}
