namespace Tarnwel;

/// <summary>A loose chunk of iron ore.</summary>
public sealed partial class OreShard : Entity, IHaul
{
    [Party] public static readonly List<OreShard> All = [];

    /// <summary>The heap that it flew from.</summary>
    public IronPile From;

    [Unbuilt] public void Init(Vector2 at, Vector2 speed, bool? flipped = null) { }

    [Unbuilt] public bool HaulReady => false;
    public bool Reserved { get; set; }
    [Unbuilt] public float HaulX => 0;
    [Unbuilt] public Vector2 HaulAt() => default;
    [Unbuilt] public void Hauled() { }
}
