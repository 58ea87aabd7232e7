namespace Tarnwel;

/// <summary>
/// Base of most things in the world: a place on the ground line, a band of sorting orders, one main sprite,
/// and the operations by which a beam moves grams of energy in and out.
/// </summary>
public abstract partial class Entity : Component
{
    SpriteRenderer spr;
    Sprite[] frames;

    /// <summary>Place in the animation that Animate plays, in frames. Setting Frame doesn't change it.</summary>
    float animT;

    public float X
    {
        get => Object.Position.X;
        set => Object.Position = new(value, Object.Position.Y);
    }
    public Vector2 Pos => Object.Position;

    /// <summary>True while a thing wanders about: neither the meadow nor a new thing's energy mast keeps clear of it.</summary>
    public virtual bool Roams => false;
    public SpriteRenderer Spr => spr;

    /// <summary>Draws lines, dots and glows that last for one frame; null while there is no world.</summary>
    protected static Painter P => Painter.I;

    /// <summary>Whether the thing takes energy now. Asked several times in a frame, so an override changes nothing.</summary>
    public virtual bool CanAccept() => false;

    /// <summary>Offers energy; returns the grams taken, which the giver pays. Never more than offered.</summary>
    public virtual float Charge(float amount) => 0;

    /// <summary>Grams still to be paid. Ask CanAccept first: some things name their price again once it is paid.</summary>
    public virtual float Owed => 0;

    /// <summary>Whether the thing gives energy now. Asked as often as CanAccept.</summary>
    public virtual bool CanSupply() => false;

    /// <summary>Asks for energy; returns the grams given, never more than asked.</summary>
    public virtual float Drain(float amount) => 0;

    /// <summary>Number of frames of the main sprite's sheet.</summary>
    public int Frames => frames?.Length ?? 0;

    /// <summary>The frames themselves; null before the sprite is made.</summary>
    protected Sprite[] Pictures => frames;

    /// <summary>Index of the frame of the sheet that is shown; −1 for none. Setting one beyond the last shows the last.</summary>
    public int Frame
    {
        get => frames == null || !spr.Lives() ? -1 : Array.IndexOf(frames, spr.Sprite);
        set
        {
            if (Frames > 0 && spr.Lives()) spr.Sprite = frames[Math.Clamp(value, 0, Frames - 1)];
        }
    }

    /// <summary>Makes the main sprite, which shows the first frame of a sheet.</summary>
    protected SpriteRenderer MakeSprite(Sprite[] sheet, int order)
    {
        frames = sheet;
        spr = Object.AddSprite("sprite", SnowCore.Wintry(this) ? Pallor.Winter : World.LitMaterial, order, First(sheet));
        return spr;
    }

    /// <summary>Makes another of its sprite layers the main one.</summary>
    protected void PassSprite(SpriteRenderer heir) => spr = heir;

    /// <summary>Shows another sheet from its first frame on; does nothing if that sheet is shown already.</summary>
    protected void SetSheet(Sprite[] sheet)
    {
        if (sheet == frames) return;
        frames = sheet;
        animT = 0;
        if (spr.Lives()) spr.Sprite = First(sheet);
    }

    /// <summary>Plays the sheet on, again and again.</summary>
    protected void Animate(float delta, float fps)
    {
        animT += delta * fps;
        if (Frames > 0 && spr.Lives()) spr.Sprite = frames[(int)animT % Frames];
    }

    // Without its sheet a thing has no picture, but it lives on all the same.
    static Sprite First(Sprite[] sheet) => sheet is { Length: > 0 } ? sheet[0] : null;
}
