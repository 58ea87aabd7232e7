namespace Tarnwel;

/// <summary>The shaft where the titan is put together from its wreck.</summary>
public sealed partial class TitanShaft : Component
{
    public enum Stage { Locked, Collect, Repair, Ready, Rising, Out }

    public static TitanShaft I;

    /// <summary>What a save says of the titan, until the shaft is there.</summary>
    [Party] public static TitanSave Pending;

    [Unbuilt] public float X { get; private set; }
    [Unbuilt] public Stage State { get; private set; }

    /// <summary>It has built its titan once.</summary>
    [Unbuilt] public bool Built { get; private set; }

    /// <summary>How many parts have fallen in, and for how many seconds they have been welded.</summary>
    [Unbuilt] public int PartsIn { get; private set; }
    [Unbuilt] public float RepairT { get; private set; }
    [Unbuilt] public TitanHatch Hatch { get; private set; }

    /// <summary>The code was entered.</summary>
    [Unbuilt] public bool Open => false;

    /// <summary>Parts can be tipped in.</summary>
    [Unbuilt] public bool Accepts => false;

    /// <summary>Its pad shows a wrong code.</summary>
    [Unbuilt] public bool RedCode => false;
    [Unbuilt] public float PadX => 0;

    [Unbuilt] public static TitanShaft Spawn(World w, float x, bool open) => null;

    /// <summary>Open, without a titan, to throw parts in.</summary>
    [Unbuilt] public static void SpawnEmpty(World w, float x) { }

    /// <summary>Brings the titan out at once, with the hero in it.</summary>
    [Unbuilt] public void ForceOut(float x) { }

    /// <summary>It has built the titan of this body.</summary>
    [Unbuilt] public bool Owns(TitanRig rig) => false;

    /// <summary>Its titan is wrecked: it takes the body back and waits for the parts again.</summary>
    [Unbuilt] public void Wrecked() { }

    /// <summary>The ground around its mouth for a view at this place.</summary>
    [Unbuilt] public void PlaceApron(float cx) { }
    [Unbuilt] public static TitanSave Capture() => new();
}
