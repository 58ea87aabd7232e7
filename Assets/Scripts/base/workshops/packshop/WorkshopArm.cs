namespace Tarnwel;

/// <summary>
/// The backpack workshop's arm: a cart, two links, a wrist and a claw, painted anew when they have moved. Points are pixels from
/// the middle of the workshop's foot.
/// </summary>
public sealed class WorkshopArm
{
    /// <summary>Pixels that a load hangs below the claw.</summary>
    public const float HANG = 9;

    /// <summary>Lengths in pixels of the upper arm, the forearm and the wrist.</summary>
    const float L1 = 32, L2 = 32, L3 = 9;

    /// <summary>Pixels from the rail down to the shoulder.</summary>
    const float SHOULDER_DROP = 3;

    /// <summary>Size of the arm's picture in pixels.</summary>
    const int W = 320, H = 150;

    static readonly Color32
        SHINE = new(198, 209, 232), LIT = new(156, 168, 196), BODY_LIT = new(118, 129, 158), BODY = new(86, 95, 121),
        JOINT = new(66, 72, 92), DEEP = new(58, 65, 87), DARK = new(44, 49, 66), GREEN = new(92, 214, 120),
        CYAN = new(60, 200, 240);

    /// <summary>The cart's tones, from the darkest to the lightest.</summary>
    static readonly Color32[] CART =
        [new(28, 30, 40), new(40, 44, 56), new(56, 62, 76), new(76, 82, 98), new(98, 104, 120), new(124, 130, 144)];

    readonly Texture tex = new(W, H) { Name = "workshop_arm", Filter = Filtering.Point };
    readonly SpriteRenderer sr;

    /// <summary>What the picture shows now; null before the first.</summary>
    (float Cart, float Rail, Vector2 Target, bool Closed, int Lit, float Sleep)? drawn;

    /// <summary>How grey and dark the sleeping arm is, from 0 to 1.</summary>
    float dim;
    bool hidden;

    public Vector2 Shoulder { get; private set; }
    public Vector2 Elbow { get; private set; }
    public Vector2 Wrist { get; private set; }

    public WorkshopArm(SceneObject parent, int order)
    {
        sr = parent.AddSprite("arm", World.LitMaterial, order, Sprite.Whole(tex, default), new(-W / 2, 0), shown: false);
        OwnedAssets.Hold(sr.Object, tex, sr.Sprite);
    }

    public void SetOrder(int order) => sr.Order = order;
    public void Hide(bool hide) => sr.Enabled = !(hidden = hide);
    public void Destroy() => sr.Alive()?.Object.Discard();

    /// <summary>Middle of a load's upper edge when the claw is at "target".</summary>
    public static Vector2 Carry(Vector2 target) => target - new Vector2(0, HANG);

    /// <param name="cart">X of the cart, whose rail is at the height "rail" there.</param>
    /// <param name="target">Place of the claw.</param>
    /// <param name="lit">How many of the arm's four lamps are on, from the shoulder down.</param>
    /// <param name="sleep">How far the arm is asleep, from 0 to 1: grey and dark.</param>
    /// <param name="seen">Whether a view shows the workshop; else nothing is painted.</param>
    public void Draw(float cart, float rail, Vector2 target, bool closed, int lit, float sleep, bool seen)
    {
        (Shoulder, Wrist) = (new(cart, rail - SHOULDER_DROP), target + new Vector2(0, L3));
        Elbow = TwoLink(Shoulder, Wrist, L1, L2, bend: -1);
        sr.Enabled = seen && !hidden;
        if (!sr.Enabled || drawn == (cart, rail, target, closed, lit, sleep)) return;
        (drawn, dim) = ((cart, rail, target, closed, lit, sleep), sleep);
        tex.Pixels.Clear();
        Cart(Maths.RoundInt(cart), Maths.RoundInt(rail));
        Bar(Shoulder, Elbow, 6, LIT, BODY, DARK);
        Bar(Elbow, Wrist, 5, SHINE, BODY_LIT, JOINT);
        Bar(Wrist, target, 4, SHINE, LIT, DEEP);
        Joint(Shoulder, 3, lit > 0);
        Joint(Elbow, 2, lit > 1);
        Joint(Wrist, 2, lit > 2);
        Claw(target, closed, lit > 3);
        tex.Apply();
    }

    /// <summary>Returns the elbow between two links of lengths a and b that reach from s to t.</summary>
    /// <param name="bend">Side to which the elbow points: −1 is left, 1 is right.</param>
    public static Vector2 TwoLink(Vector2 s, Vector2 t, float a, float b, int bend)
    {
        const float TINY = 0.001f, NEVER_STRAIGHT = 0.5f;
        float length = (t - s).Length(), reach = Math.Clamp(length, TINY, a + b - NEVER_STRAIGHT);
        var way = length < TINY ? -Vector2.UnitY : (t - s) / length;
        // Maths.Elbow tells the sides as seen along the way: on a way down, its left is our right.
        return Maths.Elbow(s, way, reach, a, b, -way.Y * bend > 0 ? 1 : -1);
    }

    void Cart(int x, int rail)
    {
        for (int dx = -7; dx <= 7; dx++)
        {
            for (int dy = -2; dy <= 0; dy++) Put(x + dx, rail + dy, CART[dx < -2 ? 4 : dx <= 3 ? 3 : 2]);
            Put(x + dx, rail + 1, CART[5]);
            for (int dy = 2; dy <= 4 && Math.Abs(dx) <= 5; dy++) Put(x + dx, rail + dy, CART[dx is -5 or 4 ? 1 : 2]);
        }
    }

    /// <summary>Paints a link with light on its upper or left edge.</summary>
    void Bar(Vector2 a, Vector2 b, int thick, Color32 hi, Color32 mid, Color32 lo)
    {
        Vector2 from = Maths.Round(a), way = Maths.Round(b) - from;
        int steps = (int)Math.Max(Math.Abs(way.X), Math.Abs(way.Y));
        var across = Math.Abs(way.X) >= Math.Abs(way.Y) ? -Vector2.UnitY : Vector2.UnitX;
        for (int i = 0; i <= steps && steps > 0; i++)
            for (int k = 0; k < thick; k++)
            {
                var at = from + Maths.Round(way * i / steps) + across * (k - thick / 2);
                Put((int)at.X, (int)at.Y, k == 0 ? hi : k == thick - 1 ? lo : mid);
            }
    }

    void Joint(Vector2 at, int radius, bool on)
    {
        int x = Maths.RoundInt(at.X), y = Maths.RoundInt(at.Y);
        for (int dy = -radius; dy <= radius; dy++)
            for (int dx = -radius; dx <= radius; dx++)
                if (Math.Abs(dx) + Math.Abs(dy) <= radius + 1) Put(x + dx, y + dy, dy > 0 || dx < 0 ? BODY_LIT : JOINT);
        if (on) Put(x, y, GREEN);
    }

    void Claw(Vector2 at, bool closed, bool eye)
    {
        const int PLATE_HALF = 5, PLATE_ROWS = 3, FINGER = 7, STEM = 5, KNUCKLE = 4, SPLAY = 3;
        int x = Maths.RoundInt(at.X), y = Maths.RoundInt(at.Y);
        for (int dx = -PLATE_HALF; dx <= PLATE_HALF; dx++)
            for (int row = 0; row < PLATE_ROWS; row++) Put(x + dx, y - row, row == 0 ? LIT : row == 1 ? BODY : DARK);
        Put(x, y - 1, eye ? CYAN : DARK);
        for (int row = 0; row < FINGER; row++)
        {
            int apart = KNUCKLE + (closed ? (row < STEM ? 0 : -1) : Math.Min((row + 1) / 2, SPLAY));
            Put(x - apart, y - PLATE_ROWS - row, LIT);
            Put(x + apart, y - PLATE_ROWS - row, DEEP);
            if (row < STEM) Put(x, y - PLATE_ROWS - row, DEEP);
        }
    }

    void Put(int x, int y, Color32 c)
    {
        x += W / 2;
        if (x is < 0 or >= W || y is < 0 or >= H) return;
        int grey = (c.R + c.G + c.B) / 3;
        tex.Pixels[x + y * W] = dim > 0 ? new(Dimmed(c.R), Dimmed(c.G), Dimmed(c.B)) : c;

        byte Dimmed(byte channel) => (byte)((1 - 0.3f * dim) * Maths.Lerp(channel, grey, 0.45f * dim));
    }
}
