namespace Tarnwel;

/// <summary>A pile of sand and scrap that closes a side of the training pen.</summary>
[NotSaved("завал загона: открыта ли сторона, пишет обучение (TrainingSave)")]
public sealed partial class Blockade : Component
{
    [Party] public static readonly List<Blockade> All = [];

    [Unbuilt] public int Side { get; private set; }

    /// <summary>Its foot on the side of the base.</summary>
    [Unbuilt] public float Inner { get; private set; }
    [Unbuilt] public float HeroStop => 0;

    [Unbuilt] public bool Gone { get; private set; }
    [Unbuilt] public bool Falling => false;

    /// <summary>Gone or falling.</summary>
    [Unbuilt] public bool Open => true;

    /// <summary>A robot has begun to work at it.</summary>
    [Unbuilt] public bool Taken => false;

    [Unbuilt] public static Blockade Create(SceneObject stage, int side, float inner) => null;

    /// <summary>The one that stands before a wall.</summary>
    [Unbuilt] public static Blockade Behind(Wall wall) => null;

    /// <summary>The one that a hero there bumps into.</summary>
    [Unbuilt] public static Blockade Nosed(float x) => null;
    [Unbuilt] public static float HoldHero(float x) => x;
    [Unbuilt] public static float HoldUnit(float x) => x;

    /// <summary>Where a builder's beam goes, and where it meets the pile that comes down.</summary>
    [Unbuilt] public Vector2? BeamAim => null;
    [Unbuilt] public Vector2? BeamPoint => null;

    [Unbuilt] public void Fall() { }
    [Unbuilt] public void FallIn(float seconds) { }

    /// <summary>Takes it away without a fall.</summary>
    [Unbuilt] public void Clear() { }
}
