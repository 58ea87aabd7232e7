namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The ground around the caves.</summary>
    public const string CAVE_ZONE = "rift";

    public readonly List<Prop> props = [];

    /// <summary>Their silhouettes.</summary>
    public readonly List<Layout.Bulk> propBulks = [];

    /// <summary>The broken flask where idle gardeners sit.</summary>
    [Unbuilt] public Prop GardenDome => null;

    /// <summary>Places the props of a zone; an empty one stands for all the others.</summary>
    [Unbuilt] public void PlaceScatteredProps(List<PropSave> saved, string zone) { }
    [Unbuilt] public List<PropSave> CaptureProps() => [];
    [Unbuilt] public void PlaceCaveProps() { }
    [Unbuilt] public void PlaceArenaProp() { }
    [Unbuilt] public void PlaceWallProps() { }
    [Unbuilt] public void MakeGardenDome(float x, string note) { }
    [Unbuilt] public void PlaceGardenDome() { }
    [Unbuilt] public void KeepGardenDome() { }

    /// <summary>Shows one that bites, and a row of others.</summary>
    [Unbuilt] public void PropBiteSetup() { }
    [Unbuilt] public void PropShowSetup() { }
}
