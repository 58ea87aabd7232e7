namespace Tarnwel;

/// <summary>A thing that the hauling drone can carry.</summary>
public interface IHaul
{
    /// <summary>Whether a drone may set out for the thing now.</summary>
    bool HaulReady { get; }

    /// <summary>
    /// Set when a drone sets out for the thing, and cleared if that drone is removed on its way. Other drones look only at
    /// <see cref="HaulReady"/>, which may take this into account.
    /// </summary>
    bool Reserved { get; set; }

    /// <summary>World x of the thing.</summary>
    float HaulX { get; }

    /// <summary>Returns the middle of the load's upper edge. The drone's claws reach a little below it.</summary>
    Vector2 HaulAt();

    /// <summary>Height of the thing's picture in pixels.</summary>
    float HaulTop => Drone.ORE_TOP;

    /// <summary>Called when the claws have taken the thing.</summary>
    void Hauled();

    /// <summary>True for ore, which goes onto the factory's belt or to a turret's printer. Other things go to HaulDropAt.</summary>
    bool HaulToBelt => true;

    /// <summary>Returns where the thing is to be set down. Asked once, when the claws take the thing.</summary>
    Vector2 HaulDropAt() => default;

    /// <summary>Called when the thing has been set down anywhere but on the belt.</summary>
    void Delivered() { }

    /// <summary>Called when the drone is removed while it carries the thing.</summary>
    void DroneLost() { }

    /// <summary>Name of the sheet whose picture hangs in the claws.</summary>
    string HaulSheet => "ore_chunk";
}
