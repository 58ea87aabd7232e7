namespace Tarnwel;

/// <summary>The tower on which the rocket is built.</summary>
[NotSaved("вышка: место пишет карта мира, сборку — запись ракеты")]
public sealed class LaunchTower : Entity
{
    /// <summary>Pixels: half the width of the tower's sheet, and its whole height.</summary>
    public const int HALF_W = 168, TALL = 321;

    /// <summary>Pixels from the tower's middle to the rocket's axis.</summary>
    public const int ROCKET_AXIS = -20;
    const string SHEET = "launch_tower";

    /// <summary>Sorting orders of the layers, within the tower's own.</summary>
    const int L_PIT = 5, L_CLAMPS = 7;

    static readonly Color RAILS = new Color32(118, 124, 140);

    /// <summary>
    /// The balconies on which people come out: the pixel columns at a balcony's ends and the row of its floor, from the sheet's
    /// upper left, and the number of people.
    /// </summary>
    static readonly Survivors.Balcony[] BALCONIES = [new(210, 266, 184, 2), new(210, 255, 229, 1)];

    SpriteRenderer pit, clamps;

    public void Init(float x)
    {
        X = x;
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        LightCore.Attach(MakeSprite(Tex.Frames(SHEET), Band + L_MAIN), offset: 1, SHEET);
        pit = Object.AddSprite("pit", World.LitMaterial, Band + L_PIT, Tex.One("launch_tower_pit"));
        clamps = Object.AddSprite("arms", World.LitMaterial, Band + L_CLAMPS, Tex.One("launch_tower_arms"));
        LightCore.Attach(pit, offset: 0, "launch_tower_pit");
        Survivors.Attach(this, 2 * HALF_W, TALL, RAILS, BALCONIES);
    }

    public override void SetBand(int band)
    {
        base.SetBand(band);
        if (pit.Lives()) (pit.Order, clamps.Order) = (band + L_PIT, band + L_CLAMPS);
    }

    /// <summary>Hides the clamps of the tower's picture, because RocketAssembly takes over with clamps that move.</summary>
    public void HandClamps() => clamps.Enabled = false;
}
