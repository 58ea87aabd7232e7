namespace Tarnwel;

/// <summary>A building's energy store beside it.</summary>
public sealed partial class Annex : Entity
{
    /// <summary>Grams paid.</summary>
    public float Energy;

    /// <summary>Grams that make it ready.</summary>
    public float Cost;

    const float HALF = 12.5f, CABLES = 3;

    float hostEdge;

    /// <summary>The edge is that of the building which the cables run into.</summary>
    [Unbuilt] public void Init(float x, float cost, float hostEdge) => (X, Cost, this.hostEdge) = (x, cost, hostEdge);
    [Unbuilt] public bool Ready => false;
    [Unbuilt] public void Spend() { }

    /// <summary>The ground that it takes.</summary>
    public float SpanLeft => Math.Min(X - HALF, hostEdge - CABLES);
    public float SpanRight => X + HALF;
}
