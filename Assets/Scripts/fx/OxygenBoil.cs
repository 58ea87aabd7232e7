namespace Tarnwel;

/// <summary>
/// Lets creatures boil by day in air that people can breathe: their backs glow and blister, and steam, drops and bubbles come off
/// them. It does them no harm.
/// </summary>
public sealed partial class OxygenBoil : Component
{
    public enum Kind { Steam, Spit, Bubble }

    /// <summary>Strength of the boiling, 0 to 1, up to which none shows.</summary>
    const float LEAST = 0.001f;

    /// <summary>Opacity below which a part of a creature counts as unseen.</summary>
    const float NO_INK = 0.01f;

    /// <summary>
    /// Puffs per second at full boil, for a body that is <see cref="RATE_WIDTH"/> pixels wide. The eye in the rock and the salt
    /// boss boil at multiples of the same rates.
    /// </summary>
    public const float STEAM_RATE = 5, SPIT_RATE = 1.5f, BUBBLE_RATE = 1;
    const float RATE_WIDTH = 30;

    /// <summary>Daylight at which creatures begin to boil, and at which they do so fully.</summary>
    const float DAY_FROM = 0.3f, DAY_FULL = 0.75f;

    /// <summary>Pixels below the body's upper edge at which a puff starts.</summary>
    const int INSET_MIN = 3, INSET_MAX = 4;

    /// <summary>Minimum pixels of the body to each side of a puff: it doesn't start on a thin spike.</summary>
    const int BROAD = 4;

    /// <summary>Number of tries to find a place for a puff.</summary>
    const int TRIES = 10;

    /// <summary>Alpha (0 to 255) above which a pixel belongs to the body.</summary>
    const int OPAQUE = 128;

    /// <summary>The pictures of a creature, and the puffs of each kind that are due.</summary>
    sealed class Body(Enemy owner)
    {
        public readonly Enemy Owner = owner;
        public readonly SpriteRenderer[] Src =
            [.. owner.Object.GetAll<SpriteRenderer>(inactiveToo: true).Where(r => r.Material == World.LitMaterial)];
        public float Steam, Spit, Bubble;
    }

    public static OxygenBoil I;

    readonly List<Body> bodies = [];

    /// <summary>The highest opaque row in each column of a picture; −1 if there is none.</summary>
    readonly Dictionary<Sprite, short[]> tops = [];

    public static void Create(SceneObject parent)
    {
        if (!I.Lives()) I = new SceneObject("OxygenBoil", parent).Add<OxygenBoil>();
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
    }

    protected override void OnLate()
    {
        if (World.I.Alive() is not { } w) return;
        if (showcase) Showcase(w);
        float day = Ease.Smooth(Maths.Share(DAY_FROM, DAY_FULL, w.Daylight));
        if (day > LEAST && w.Breathable) BoilAll(w, day);
        else bodies.Clear();
        EndGlow();
        Puffs(Time.Delta);
    }

    void BoilAll(World w, float day)
    {
        bodies.RemoveAll(static body => !body.Owner.Lives());
        foreach (var enemy in w.Enemies)
            if (enemy.Lives() && day * w.BlueSkyAt(enemy.X) is > LEAST and var k)
            {
                var body = Layers(enemy);
                Boil(body, k, Time.Delta);
                Glow(body, k);
            }
    }

    /// <summary>Returns the record of a creature, or a new one.</summary>
    Body Layers(Enemy enemy)
    {
        foreach (var body in bodies)
            if (body.Owner == enemy) return body;
        bodies.Add(new(enemy));
        return bodies[^1];
    }

    static bool Shows(SpriteRenderer r) =>
        r.IsOn() && r.Sprite.Lives() && r.Color.A > NO_INK;

    /// <summary>Height of the ground or the water under a picture. What lies deeper doesn't boil.</summary>
    static float Ground(SpriteRenderer r) => Water.Floor(r.Bounds.Center.X);

    /// <param name="k">How strongly the creature boils, 0 to 1.</param>
    void Boil(Body b, float k, float dt)
    {
        float wide = 0;
        foreach (var r in b.Src)
            if (Shows(r) && r.Bounds.Top > Ground(r)) wide = Math.Max(wide, r.Bounds.W);
        if (wide <= 0) return;
        float share = Math.Max(0.5f, wide / RATE_WIDTH) * k * dt;
        for (b.Steam += STEAM_RATE * share; b.Steam >= 1; b.Steam--) Emit(b, Kind.Steam);
        for (b.Spit += SPIT_RATE * share * k; b.Spit >= 1; b.Spit--) Emit(b, Kind.Spit);
        for (b.Bubble += BUBBLE_RATE * share; b.Bubble >= 1; b.Bubble--) Emit(b, Kind.Bubble);
    }

    /// <summary>Lets off a puff from just under the upper edge of the body.</summary>
    void Emit(Body b, Kind kind)
    {
        var r = b.Src[SharedRandom.Range(0, b.Src.Length)];
        if (live >= MAX_PUFFS || !Shows(r) || Top(r.Sprite) is not { Length: > 2 * BROAD } top) return;
        var box = r.Bounds;
        float ground = Ground(r);
        for (int i = 0; i < TRIES; i++)
        {
            int column = SharedRandom.Range(BROAD, top.Length - BROAD);
            int row = top[column] - SharedRandom.Range(INSET_MIN, INSET_MAX + 1);
            if (row < 0 || box.Y + row < ground || top[column - BROAD] < row || top[column + BROAD] < row) continue;
            // Everything rises behind the creature, so that it never hides the face.
            Launch(new(box.X + (r.FlipX ? top.Length - 1 - column : column), box.Y + row), kind, r.SortingLayer,
                b.Owner.Band);
            return;
        }
    }

    /// <summary>Returns the entry of "tops" for a picture, which is made when it is first asked for.</summary>
    short[] Top(Sprite sprite)
    {
        if (tops.TryGetValue(sprite, out var top)) return top;
        top = new short[Tex.Row(sprite, 0).Length];
        Array.Fill(top, (short)-1);
        for (int y = 0; y < sprite.Rect.H; y++)
        {
            var row = Tex.Row(sprite, y);
            for (int x = 0; x < row.Length; x++)
                if (row[x].A > OPAQUE) top[x] = (short)y;
        }
        return tops[sprite] = top;
    }
}
