namespace Tarnwel;

/// <summary>The factory that sells robots. It takes energy from its annex and iron from its belt.</summary>
public sealed partial class Factory : Entity
{
    public const float HALF_W = 84;

    public Annex Annex;
    public Conveyor Belt;

    /// <summary>A chunk of ore is inside, enough for one robot.</summary>
    public bool loaded;

    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>How ruined it is, 0 to 1.</summary>
    [Unbuilt] public float Ruin => 0;

    [Unbuilt] public bool Stocked => false;
    [Unbuilt] public bool HasMaterial => false;

    /// <summary>It can sell a robot now.</summary>
    [Unbuilt] public bool Ready => false;

    /// <summary>The same for a factory that may have no annex.</summary>
    [Unbuilt] public bool CanRelease => false;

    /// <summary>Paid for, but there is no iron.</summary>
    [Unbuilt] public bool Starving => false;

    [Unbuilt] public bool AtDoor(Protagonist p) => false;

    /// <summary>The door shows him its arrow.</summary>
    [Unbuilt] public bool Beckons(Protagonist p) => false;

    /// <summary>Somebody wants a robot though it isn't ready: it looks for iron and refuses.</summary>
    [Unbuilt] public void Knock() { }
    [Unbuilt] public void SpendMaterial() { }

    /// <summary>Darkens its lamps while the shop is open.</summary>
    [Unbuilt] public void SetLampShade(float k) { }

    /// <summary>Loaded, or a chunk is on its way in.</summary>
    [Unbuilt] public bool CaptureLoaded => false;
    [Unbuilt] public void RestoreLoaded(bool on) { }
    [Unbuilt] public string Report() => "";
}
