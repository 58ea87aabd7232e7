namespace Tarnwel;

/// <summary>What every secret room shows: black films over the street, its picture, and the shade of its way out.</summary>
public sealed class RoomShell
{
    /// <summary>Sorting orders of the film behind the room's picture, of that picture, and of the shade in its door.</summary>
    public const int ORDER_DARK = Secrets.ORDER_INTERIOR, ORDER_IN = 7702, ORDER_DOOR = 7703;

    /// <summary>Opacity up to which a room isn't drawn.</summary>
    public const float FAINTEST = 0.001f;

    /// <summary>
    /// Pixels that a film is wide and high. Its middle is at one guest, and it still covers the view of another who stands at the
    /// far end of the longest room.
    /// </summary>
    const float FILM = 6000;

    /// <summary>Seconds in which the way out darkens for a guest who steps in front of it.</summary>
    const float DOOR_TIME = 0.35f;

    [Lasting(Because.ASSET)] static Sprite white;

    readonly Sprite picture;

    /// <summary>
    /// dark: the film over the street, behind the room's picture. darkLow: another one below the ground, in front of the picture.
    /// </summary>
    readonly SpriteRenderer dark, darkLow;
    readonly SpriteRenderer door;

    /// <summary>How far the way out has darkened for a guest, from 0 to 1.</summary>
    float doorNear;

    /// <param name="sheet">What the names of the room's two sheets have in front of "_in" and "_door".</param>
    /// <param name="at">Where the pictures stand in the world.</param>
    public RoomShell(SceneObject parent, string name, string sheet, Vector2 at)
    {
        Root = new(name, parent) { Position = at, Active = false };
        picture = Tex.One(sheet + "_in");
        dark = Add(White, ORDER_DARK);
        darkLow = Add(White, Secrets.ORDER_DARK_LOW);
        dark.Object.Scale = darkLow.Object.Scale = new(FILM, FILM);
        Inner = Add(picture, ORDER_IN);
        door = Add(Tex.One(sheet + "_door"), ORDER_DOOR);
    }

    /// <summary>Parent of all the room's pictures; active while the room is seen.</summary>
    public SceneObject Root { get; }
    public SpriteRenderer Inner { get; }

    /// <summary>
    /// Brightness of the street that is painted into the way out: 1 as it is painted, by day; at night it may be less.
    /// </summary>
    public float StreetBrightness { get; set; } = 1;

    static Sprite White => white = white.Alive() ?? Sprite.Painted("white", 1, 1, new(0.5f, 0.5f), [new(255, 255, 255)]);

    /// <summary>Adds a picture to the room, placed relative to where the others stand.</summary>
    public SpriteRenderer Add(Sprite sprite, int order, Vector2 at = default)
    {
        var layer = Root.AddSprite(sprite?.Name ?? "secret", World.UnlitMaterial, order, sprite, at);
        layer.Object.Layer = SunShafts.CLEAR_LAYER;
        return layer;
    }

    /// <summary>Updates the room's pictures; returns whether anything is seen of them.</summary>
    /// <param name="seen">Opacity of the room.</param>
    /// <param name="anchorX">The middle of the films.</param>
    /// <param name="atDoor">Whether a guest stands in front of the way out.</param>
    public bool Show(float seen, float anchorX, bool atDoor, float dt)
    {
        Root.Active = seen > FAINTEST;
        if (!Root.Active) return false;
        var light = GameConfig.I.light;
        dark.Color = darkLow.Color = Color.Black.WithAlpha(seen * light.secretDark);
        (dark.Object.Position, darkLow.Object.Position) = (new(anchorX, 0), new(anchorX, -FILM / 2));
        (Inner.Sprite, Inner.Color) = (SecretRim.Get(picture), Color.White.WithAlpha(seen));
        doorNear = Maths.Toward(doorNear, atDoor ? 1 : 0, dt / DOOR_TIME);
        float shade = Maths.Smooth(light.secretDoor, light.secretDoorNear, doorNear);
        door.Color = Color.Black.WithAlpha(seen * (1 - (1 - shade) * StreetBrightness));
        return true;
    }
}
