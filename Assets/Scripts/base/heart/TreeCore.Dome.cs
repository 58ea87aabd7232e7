namespace Tarnwel;

// The glass dome: robots raise it, mend its cracks, and sweep up its shards.
public partial class TreeCore
{
    public const int MAX_DOMERS = 3;
    public const float DOME_HALF = 87;

    [Unbuilt] public TreeDome Dome { get; private set; }

    /// <summary>The size of the dome that stands, 0 for none.</summary>
    [Unbuilt] public int DomeLevel { get; private set; }
    [Unbuilt] public float DomeHeight => 0;

    /// <summary>Creatures can get at it.</summary>
    [Unbuilt] public bool DomeStandsUp => false;
    [Unbuilt] public bool DomeCracked => false;

    /// <summary>The shown picture of cracks, 0 for whole glass.</summary>
    [Unbuilt] public int Cracks => 0;

    /// <summary>A point on the glass; k runs from the foot to the top.</summary>
    [Unbuilt] public Vector2 DomeSide(int side, float k) => default;

    [Unbuilt] public void HitDome(float damage) { }
    [Unbuilt] public void Shatter() { }

    [Unbuilt] public bool NeedsDome => false;
    [Unbuilt] public Crew DomeCrew() => default;
    [Unbuilt] public int Domers => 0;
    [Unbuilt] public bool DomeBusy => false;

    /// <summary>Builders wait for a gardener to leave.</summary>
    [Unbuilt] public bool DomeWaits => false;

    /// <summary>Where a builder stands.</summary>
    [Unbuilt] public float DomeWorkX(int slot) => 0;

    /// <summary>Where the builders' beams meet.</summary>
    [Unbuilt] public Vector2 DomeApex => default;

    /// <summary>One builder's frame of work; false while it can't go on.</summary>
    [Unbuilt] public bool RaiseDome(float dt) => false;

    /// <summary>Shards of the last dome lie on the plinth.</summary>
    [Unbuilt] public bool Shards { get; private set; }
    [Unbuilt] public float Swept { get; private set; }
    [Unbuilt] public bool NeedsSweep => false;
    [Unbuilt] public int SweepSlot => 0;
    [Unbuilt] public bool SweepBusy => false;
    [Unbuilt] public void Sweep(float dt) { }
    [Unbuilt] public void HoldSweep() { }

    [Unbuilt] public bool MendBusy => false;

    /// <summary>Pixels of the cracks that are mended.</summary>
    [Unbuilt] public int Healed => 0;

    /// <summary>How hot the glass is under the welder.</summary>
    [Unbuilt] public float Heat => 0;
    [Unbuilt] public void MendDome(float dt) { }

    /// <summary>Where a welder stands: before he knows what to mend, and then.</summary>
    [Unbuilt] public float WeldStandX(int side) => 0;
    [Unbuilt] public float MendStandX(int side) => 0;
    [Unbuilt] public Vector2 MendAim(int side) => default;
}
