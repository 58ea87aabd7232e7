namespace Tarnwel;

/// <summary>A low mound of ground in front of a place, a little nearer to the eye than the ground itself.</summary>
public sealed class Apron
{
    /// <summary>Height of the apron's lower edge.</summary>
    const float BOTTOM = -102;

    const int ORDER = Entity.ORDER_APRON;

    readonly float x;

    /// <summary>Shows the apron; null without a sheet.</summary>
    readonly SpriteRenderer sr;

    /// <param name="make">The place makes its sprites: from a picture, a sorting order and a material.</param>
    public Apron(Func<Sprite, int, Material, SpriteRenderer> make, string sheet, float x)
    {
        this.x = x;
        if (Tex.Maybe(Biomes.Current.Tinted(sheet)) is not [var picture, ..]) return;
        sr = make(picture, ORDER, LightCore.GroundMaterial);
        LightCore.Soil(sr);
        Place(x);
    }

    /// <summary>Puts the apron where a camera at cx sees it.</summary>
    public void Place(float cx)
    {
        if (!sr.Lives()) return;
        bool shown = !LayoutScreen.Holds;
        if (sr.Enabled != shown) sr.Enabled = shown;
        // As the camera moves, the apron crosses the picture apronLag times as fast as the ground.
        sr.Object.Position = new(x - (GameConfig.I.worldMap.apronLag - 1) * (cx - x), BOTTOM);
    }
}
