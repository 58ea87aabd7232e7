namespace Tarnwel;

// How the planes change their pictures, for another biome or a trial.
public sealed partial class LandPlanes
{
    /// <summary>For each far plane its lowest row, which is stretched down to the ground when the plane rises.</summary>
    readonly Dictionary<SpriteRenderer, SpriteRenderer> feet = [];

    /// <summary>Dresses all planes as the current biome.</summary>
    public void Reskin()
    {
        var soil = Biomes.Current.Soil;
        for (int i = 0; i < layers.Count; i++) Reskin(i, soil);
        Repaint(foreFillSr, SoilSheets.FillUnder(SoilSheets.Below(soil.Ridge), soil.RidgeFill));
        if (belowRidge.Lives()) belowRidge.Sprite = SoilSheets.SoilSprite(SoilSheets.Below(soil.Ridge));
        Repaint(deepSr, SoilSheets.FillUnder(soil.Cut, soil.Deep));
    }

    /// <summary>Gives a rectangle of OneColor another colour.</summary>
    static void Repaint(SpriteRenderer rectangle, Color32 color)
    {
        if (!rectangle.Lives()) return;
        rectangle.Sprite.Texture.Pixels[0] = color;
        rectangle.Sprite.Texture.Apply();
    }

    void Reskin(int i, BiomeSoil soil)
    {
        var (plane, number) = (layers[i].Sr, layers[i].Plane);
        string name = number switch
        {
            0 => SoilSheets.OwnPlane(soil.Far),
            1 => SoilSheets.OwnPlane(soil.Mid),
            NEAREST => SoilSheets.OwnPlane(soil.Near),
            _ => plane == foreLayer ? soil.Ridge : soil.Cut,
        };
        var sprite = SoilSheets.SoilSprite(name);
        SetPicture(i, sprite);
        plane.Object.Name = "layer_" + name;
        if (number >= 0) w.Windows.Add(plane, name);
        if (number == NEAREST) NearFoot = layers[i].Y - sprite.Bounds.H;
    }

    /// <summary>Gives a plane another picture.</summary>
    /// <param name="i">Its index in "layers", which also holds the ground and the ridge; not its number as a far plane.</param>
    public void SetPicture(int i, Sprite picture)
    {
        var layer = layers[i];
        layer.Sr.Sprite = picture;
        layer.Sr.TiledSize = new(2 * picture.Bounds.W + w.ViewW, picture.Bounds.H);
        layer.Width = picture.Bounds.W;
        layers[i] = layer;
        if (layer.Plane < 0) return;
        layer.Sr.Material = SoilSheets.PlaneMaterial(picture);
        Foot(layer.Sr);
    }

    /// <summary>Cuts the lowest row out of a plane's present picture, for <see cref="feet"/>.</summary>
    void Foot(SpriteRenderer sr)
    {
        var sprite = sr.Sprite;
        if (!feet.TryGetValue(sr, out var foot)) feet[sr] = foot = sr.Object.AddSprite("foot", material: null, 0, sprite: null);
        foot.Sprite?.Discard();
        var lowest = new Rect(sprite.Rect.X, sprite.Rect.Y, sprite.Rect.W, 1);
        foot.Sprite = new(sprite, lowest, pivot: new(0, 1)) { Name = sprite.Name + "_foot" };
        (foot.Material, foot.Order, foot.Color) = (sr.Material, sr.Order, sr.Color);
        foot.TiledSize = new(sr.TiledSize.X, 1);
        foot.Values.CopyFrom(sr.Values);
        foot.Object.LocalPosition = new(0, -sprite.Bounds.H);
        foot.Enabled = false;
    }
}
