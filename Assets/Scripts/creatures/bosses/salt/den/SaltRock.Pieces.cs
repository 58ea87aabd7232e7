namespace Tarnwel;

// The den's crystals and layers of rock, each a sprite of its own. Juice climbs in the crystals that the creature inside is near.
public sealed partial class SaltRock
{
    /// <summary>Sorting order of the first piece.</summary>
    const int ORDER = Entity.BAND_SALT;

    /// <summary>Number of the first piece that is drawn in front of the ooze's pool.</summary>
    const int OOZE_AT = 40;

    /// <summary>Pixels to the left and right of the creature within which crystals fill.</summary>
    const float REACH = 60;

    /// <summary>Pixels per second at which a crystal's juice rises and sinks.</summary>
    const float RISE = 120, DRAIN = 55;

    static readonly int ROOT = Shaders.Id("_Root"), AXIS = Shaders.Id("_Axis"), LEN = Shaders.Id("_Len"),
        PHASE = Shaders.Id("_Phase"), FRONT = Shaders.Id("_Front"), FILL = Shaders.Id("_Fill"), GLOW = Shaders.Id("_Glow"),
        CLOCK = Shaders.Id("_Clock");

    SpriteRenderer[] renderers = [];

    /// <summary>Pixels along each crystal, from its root, that are full of juice; 0 for layers of rock.</summary>
    float[] level;

    public IReadOnlyList<SpriteRenderer> Pieces => renderers;

    /// <summary>Makes the pieces; returns the tips of the crystals.</summary>
    List<Vector2> BuildPieces()
    {
        var sheet = Tex.Raw(side.Sheet);
        Material crystal = Assets.Load<Material>("Materials/SaltCrystal"), layer = Assets.Load<Material>("Materials/SpriteLit");
        (renderers, level) = (new SpriteRenderer[side.Pieces.Length], new float[side.Pieces.Length]);
        List<Vector2> tips = [];
        for (int i = 0; i < renderers.Length; i++)
        {
            // One sorting order between the pieces is the pool's.
            var piece = side.Pieces[i];
            var sprite = new Sprite(sheet, piece.Cut, Vector2.Zero);
            OwnedAssets.Hold(Object, sprite);
            renderers[i] = Object.AddSprite(piece.IsCrystal ? "salt_crystal" : "salt_layer", piece.IsCrystal ? crystal : layer,
                ORDER + (i < OOZE_AT ? i : i + 1), sprite, new(piece.X, piece.Y));
            if (!piece.IsCrystal) continue;

            var (values, root) = (renderers[i].Values, piece.Root + new Vector2(X, 0));
            values.Set(ROOT, new Vector4(root, 0, 0));
            values.Set(AXIS, new Vector4(piece.Axis, 0, 0));
            values.Set(LEN, piece.Length);
            values.Set(PHASE, piece.Phase);
            values.Set(FRONT, i < OOZE_AT ? 0 : 1);
            tips.Add(root + piece.Axis * piece.Length);
        }
        return tips;
    }

    void LightCrystals(float dt)
    {
        // Below 1, crystals fill early while the creature comes near. A full one is filled some pixels past its tip.
        const float EAGER = 0.7f, PAST_TIP = 4;
        if (!Array.Exists(renderers, static piece => piece.Seen)) return;
        for (int i = 0; i < renderers.Length; i++)
        {
            var piece = side.Pieces[i];
            if (!piece.IsCrystal) continue;
            float near = Maths.Clamp01(1 - Math.Abs(X + piece.Root.X - LightX) / REACH);
            float target = near > 0 ? Maths.Pow(near, EAGER) * (piece.Length + PAST_TIP) : 0;
            level[i] = Maths.Toward(level[i], target, (level[i] < target ? RISE : DRAIN) * dt);
            renderers[i].Values.Set(FILL, level[i]);
            renderers[i].Values.Set(GLOW, near);
            renderers[i].Values.Set(CLOCK, WorldTime.Now);
        }
    }
}
