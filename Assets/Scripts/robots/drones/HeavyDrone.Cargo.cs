namespace Tarnwel;

public partial class HeavyDrone
{
    /// <summary>The ropes bear the load; its owner says so.</summary>
    public bool Loaded;

    [Unbuilt] public CargoRopes Ropes => null;
    [Unbuilt] public bool RopesSet => false;
    [Unbuilt] public bool RopesIn => true;

    /// <summary>The picture of the cargo, or none.</summary>
    [Unbuilt] public SpriteRenderer CargoR => null;

    /// <summary>How far the cargo hangs below.</summary>
    [Unbuilt] public float Hang => 0;

    /// <summary>Takes a picture as its cargo; hooks are given from it, fronts tell which ropes are drawn before it.</summary>
    [Unbuilt] public void Hook(SpriteRenderer what, float half, Vector2[] hooks, bool[] front, DroneJet.Solid solid) { }
    [Unbuilt] public void Unhook() { }

    /// <summary>Measures anew how the cargo hangs.</summary>
    [Unbuilt] public void Rehang() { }
    [Unbuilt] public void FireRopes() { }
    [Unbuilt] public void CargoOrder(int order) { }

    /// <summary>Where the cargo is set down instead of on the ground.</summary>
    [Unbuilt] public void CargoShelf(float x, float half, float y) { }
    [Unbuilt] public void ClearShelf() { }
}
