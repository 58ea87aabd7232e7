using Tarnwel;

namespace Game.Tests.Drawn;

/// <summary>A moment of the game, and the thing that must be seen in it.</summary>
/// <param name="Keys">Launch keys; the seed is 5 unless they give one.</param>
/// <param name="Ticks">Frames of play before the look; with <see cref="Until"/>, those after it has come true.</param>
/// <param name="Subject">A component or an object. All pictures and widgets in and under it count as its own.</param>
/// <param name="Pixels">
/// Minimum number of the subject's own pixels on the screen. A third of what it has today leaves room for repainting it.
/// </param>
sealed record Scene(string Name, string Keys, int Ticks, Func<World, object> Subject, int Pixels)
{
    /// <summary>The <see cref="Reach"/> of a subject whose pixels count on the whole screen.</summary>
    public const float ANYWHERE = float.PositiveInfinity;

    /// <summary>What is done once the world stands.</summary>
    public Action<World> Begin { get; init; }

    /// <summary>What is waited for, a minute at most.</summary>
    public Func<World, bool> Until { get; init; }

    /// <summary>Whether the hero is put beside the subject for the look, and the camera with him.</summary>
    public bool Visit { get; init; }

    /// <summary>
    /// Makes the subject stop drawing. Only needed if it draws with the painter, whose shapes can't be hidden with the subject.
    /// </summary>
    public Action<World> Off { get; init; }

    /// <summary>Units of the world around the thing's place in which its pixels count.</summary>
    public float Reach { get; init; } = 200;
}
