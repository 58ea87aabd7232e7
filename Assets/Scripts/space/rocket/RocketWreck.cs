namespace Tarnwel;

/// <summary>A rejected rocket cracks and bursts.</summary>
[NotSaved("взрыв отвергнутой ракеты: живёт секунды")]
public sealed partial class RocketWreck
{
    /// <summary>Its pieces stay between these ends of the deck.</summary>
    [Unbuilt]
    public RocketWreck(SceneObject parent, RocketBody body, RocketBlight blight, int order, float padX, float padTop,
        float deckL, float deckR) { }

    [Unbuilt] public bool Cracking => false;
    [Unbuilt] public bool Blown { get; private set; }
    [Unbuilt] public bool Done => false;

    /// <summary>By how much the cracking hull shakes.</summary>
    [Unbuilt] public Vector2 Jitter { get; private set; }

    [Unbuilt] public void Crack(float vx) { }
    [Unbuilt] public void Tick(float dt) { }
    [Unbuilt] public void Destroy() { }
}
