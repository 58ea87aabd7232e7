namespace Tarnwel;

/// <summary>What the hauling drone can carry.</summary>
public interface IHaul
{
    /// <summary>It may be fetched now.</summary>
    bool HaulReady { get; }

    /// <summary>The drone is on its way to it.</summary>
    bool Reserved { get; set; }
    float HaulX { get; }

    /// <summary>Where the claws take it.</summary>
    Vector2 HaulAt();

    /// <summary>How high its picture reaches.</summary>
    float HaulTop => 21;

    /// <summary>The claws have it.</summary>
    void Hauled();

    /// <summary>It goes onto the belt; else to an address of its own.</summary>
    bool HaulToBelt => true;
    Vector2 HaulDropAt() => default;

    /// <summary>It lies at its address.</summary>
    void Delivered() { }

    string HaulSheet => "ore_chunk";
}
