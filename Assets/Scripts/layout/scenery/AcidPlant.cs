namespace Tarnwel;

/// <summary>A plant with an acid fruit that walkers squash.</summary>
public sealed partial class AcidPlant : Entity
{
    public enum Life { Ripe, Wilting }
}
