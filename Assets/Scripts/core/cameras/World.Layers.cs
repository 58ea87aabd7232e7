namespace Tarnwel;

/// <summary>What lies behind everything is placed again for each camera that looks.</summary>
public partial class World
{
    public void PlaceLayers()
    {
        float cx = V.Cam.Object.Position.X;
        PlaceScenery(cx);
        Land.PlaceLayers();
        PlaceLocations(cx);
    }

    /// <summary>The places with planes of their own; the planner's screen sees each from its own middle.</summary>
    void PlaceLocations(float cx)
    {
        bool held = LayoutScreen.Holds;
        if (forest.Lives()) forest.Place(held ? forest.x : cx);
        if (derelict.Lives()) derelict.Place(held ? derelict.X : cx);
        if (glassworks.Lives()) glassworks.Place(held ? glassworks.X : cx);
        if (oracleDunes.Lives()) oracleDunes.Place(held ? oracleDunes.x : cx);
        if (TitanShaft.I.Lives()) TitanShaft.I.PlaceApron(held ? TitanShaft.I.X : cx);
    }
}
