namespace Tarnwel;

/// <summary>A building's energy store beside it.</summary>
public sealed partial class Annex : Entity
{
    /// <summary>Grams paid.</summary>
    public float Energy;

    /// <summary>Grams that make it ready.</summary>
    public float Cost;

    /// <summary>The edge is that of the building which the cables run into.</summary>
    [Unbuilt] public void Init(float x, float cost, float hostEdge) => X = x;
    [Unbuilt] public bool Ready => false;
    [Unbuilt] public void Spend() { }

    /// <summary>The ground that it takes.</summary>
    [Unbuilt] public float SpanLeft => 0;
    [Unbuilt] public float SpanRight => 0;
}
