namespace Tarnwel;

/// <summary>A peaceful animal. It gathers energy as it grazes, and a beam can take it.</summary>
public partial class Grazer : Entity
{
    public Fauna.Kind kind;

    /// <summary>It has gone, into its den or beyond the map.</summary>
    [Unbuilt] public bool Gone => false;

    [Unbuilt] public void Init(int herdSide, float x, float fill, Fauna.Kind breed) { }
    [Unbuilt] public void Tick(float dt, World w) { }
    [Unbuilt] public virtual void Spook(float fromX) { }

    /// <summary>As full of energy as it gets.</summary>
    [Unbuilt] public void Fill() { }

    /// <summary>Holds it in place for a show; it refills to this much.</summary>
    [Unbuilt] public void Pin(float fill) { }

    public override bool Roams => true;
    [Unbuilt] public override bool CanSupply() => false;
    [Unbuilt] public override float Drain(float amount) => 0;
    public override bool HasAntenna() => CanSupply();
    [Unbuilt] public override Vector2 AntennaFoot() => default;
    public override float AntennaLen() => 0;
}
