namespace Tarnwel;

/// <summary>
/// A large place of the map, such as the dead forest. Two planes of scenery stand in the fog behind it, and a strip of its own
/// ground lies in front.
/// </summary>
public abstract class Location : Component
{
    /// <summary>The fog in front of the two planes.</summary>
    /// <param name="Fade">Colour of the silhouettes behind the middle plane's parts, which hide the far plane there.</param>
    /// <param name="Alpha">Opacity of the fog in front of the far and of the middle plane.</param>
    protected sealed record Haze(Color Fog, Color Fade, params float[] Alpha);

    /// <summary>Fog of grey ash and of desert sand.</summary>
    protected static readonly Haze
        ASH = new(new Color32(92, 84, 94), new Color32(78, 68, 78), 0.72f, 0.34f),
        SAND = new(new Color32(180, 156, 134), new Color32(166, 142, 122), 0.55f, 0.25f);

    protected LocationLayers layers;
    Apron apron;

    /// <summary>World x of the place's middle.</summary>
    public float X { get; protected set; }

    /// <summary>The name of the objects that show the place. The sheet of its ground in front is "apron_" and this name.</summary>
    protected abstract string Sheet { get; }

    /// <summary>Height of the fog in pixels.</summary>
    public virtual float FogHeight => 360;

    /// <summary>How dense the fog is; 1 is the usual density.</summary>
    protected virtual float FogDensity => 1;

    protected void MakeFog(Haze haze) =>
        layers = new(Make, Derelict.SoftSprite(band: true), haze.Fog, haze.Alpha, haze.Fade);

    /// <summary>Makes the strip of ground in front of the place.</summary>
    protected void MakeApron() => apron = new(Make, "apron_" + Sheet, X);

    /// <summary>Puts the planes and the strip of ground where a camera at cx sees them.</summary>
    public void Place(float cx)
    {
        layers?.Place(X, cx, FogHeight, FogDensity);
        apron?.Place(cx);
    }

    protected SpriteRenderer Make(Sprite sprite, int order, Material material) =>
        Object.AddSprite(Sheet, material, order, sprite);
}
