namespace Tarnwel;

/// <summary>The titan's body, its legs and its weapons.</summary>
public sealed partial class TitanRig : Component
{
    public enum Motion { Idle, Start, Walk, Stop, StartBack, Stomp }

    [Unbuilt] public Motion State { get; private set; }

    /// <summary>1 is right, -1 is left.</summary>
    public int Facing = 1;

    /// <summary>Its shots hurt.</summary>
    public bool Armed;

    /// <summary>Its lamps are on, but for flickering.</summary>
    public bool LightsOn, Flickered;
    public bool Shown = true;

    /// <summary>By how much a turn has shifted the body.</summary>
    public float turnShift;

    [Unbuilt] public bool Folded => false;
    [Unbuilt] public bool Backward => false;

    /// <summary>How far a step has come; -1 when it doesn't walk.</summary>
    [Unbuilt] public float WalkPhase => -1;

    /// <summary>The torso's picture and its order.</summary>
    [Unbuilt] public SpriteRenderer Body => null;
    [Unbuilt] public int TorsoOrder => 0;

    [Unbuilt] public void Init(int order) { }

    /// <summary>One frame; answers how far it wants to move.</summary>
    [Unbuilt] public float Drive(float axis, float dt) => 0;

    /// <summary>The world let it move less than it wanted.</summary>
    [Unbuilt] public void Held(float wanted, float got) { }
    [Unbuilt] public void SetVisible(bool on) { }

    /// <summary>Charges a shot at this place; false when it can't.</summary>
    [Unbuilt] public bool FireCannon(float targetX) => false;

    /// <summary>Sends rockets there; false when it can't.</summary>
    [Unbuilt] public bool OrderSalvo(float targetX, float targetY) => false;
    [Unbuilt] public bool Salvoing => false;
}
