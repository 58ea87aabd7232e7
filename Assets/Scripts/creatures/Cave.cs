namespace Tarnwel;

/// <summary>A den that creatures come from.</summary>
[NotSaved("павшие и раненые пещеры пишет мир по месту (World.Capture)")]
public partial class Cave : Entity, ISiegeTarget
{
    [Unbuilt] public static float MaxHp => 0;

    public bool Alive { get; set; } = true;
    public bool Falling { get; private set; }

    /// <summary>−1 until it is first hit.</summary>
    public float Hp = -1;
    [Unbuilt] public float HpNow => 0;
    public float MaxHpNow => MaxHp;

    /// <summary>Awake: creatures come out.</summary>
    [Unbuilt] public bool Active => false;

    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>Stays awake for the rest of the day.</summary>
    [Unbuilt] public void Wake() { }
    [Unbuilt] public void SetFallen() { }

    /// <summary>Its roots follow the biome that is shown.</summary>
    [Unbuilt] public void Roots() { }
    [Unbuilt] public void RootSplash(Vector2 at, Vector2 dir, int stones, int drops) { }
}
