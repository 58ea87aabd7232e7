namespace Tarnwel;

// The picture of all joints of a new outpost, which glow and cool down.
public partial class OutpostBuild
{
    /// <summary>Pixels on each side of a joint that glow.</summary>
    const int JOINT_HALF = 2;

    /// <summary>The box that holds all parts: its lower left corner, in pixels from the outpost's place, and its size.</summary>
    const int SITE_X = -240, SITE_Y = -16, SITE_W = 480, SITE_H = 180;

    /// <summary>Seconds in which the joints cool down. They glow on while the drones look the work over.</summary>
    const float COOLING = SEAMS + INSPECT;

    /// <summary>Colours of the joints as they cool, and shares of the time at which each begins.</summary>
    static readonly (float From, Color Tint)[] HEAT =
    [
        (0, Color.White), (0.3f, new Color32(255, 214, 150)), (0.5f, new Color32(255, 150, 90)), (0.7f, new Color32(214, 84, 56)),
        (0.85f, new Color32(140, 44, 44)),
    ];

    /// <summary>Colours from the middle of a joint outwards.</summary>
    static readonly Color32[] GLOW = [new(255, 250, 220), new(255, 224, 120), new(255, 164, 60)];

    SpriteRenderer joints;

    /// <summary>Paints the places where two parts of the outpost meet.</summary>
    void MakeJoints()
    {
        var parts = new List<(Sprite Picture, Vector2 At)>();
        foreach (string sheet in GROWN) parts.Add((Tex.One(sheet), default));
        foreach (var job in jobs) parts.Add((job.Picture, job.Target - job.Geo.Base - op.Pos));
        parts.RemoveAll(static part => part.Picture == null);

        // The number of the part that is seen at each pixel; 0 for none.
        var owner = new byte[SITE_W * SITE_H];
        for (int i = 0; i < parts.Count; i++)
        {
            var corner = parts[i].At - parts[i].Picture.PivotPixels;
            int left = Maths.RoundInt(corner.X) - SITE_X, low = Maths.RoundInt(corner.Y) - SITE_Y;
            var pixels = Tex.Pixels(parts[i].Picture, out int w, out _);
            for (int k = 0; k < pixels.Length; k++)
                if (pixels[k].A > 0 && left + k % w is >= 0 and < SITE_W and var x && low + k / w is >= 0 and < SITE_H and var y)
                    owner[y * SITE_W + x] = (byte)(i + 1);
        }
        var glow = new Color32[owner.Length];
        for (int k = 0; k < glow.Length; k++)
            if (owner[k] != 0 && ToJoint(owner, k) is <= JOINT_HALF and var far) glow[k] = GLOW[far];
        var sprite = Sprite.Painted("joints", SITE_W, SITE_H, Vector2.Zero, glow);
        joints = Object.AddSprite("joints", World.UnlitMaterial, op.Band + Outpost.O_FX, sprite);
        joints.Object.Position = op.Pos + new Vector2(SITE_X, SITE_Y);
        OwnedAssets.Hold(joints.Object, sprite, sprite.Texture);
    }

    /// <summary>
    /// Returns how many pixels lie between this one and the nearest pixel of another part; JOINT_HALF + 1 if there are more.
    /// </summary>
    static int ToJoint(byte[] owner, int at)
    {
        for (int far = 0; far <= JOINT_HALF; far++)
            foreach (int step in (ReadOnlySpan<int>)[-1, 1, -SITE_W, SITE_W])
            {
                int near = at + step * (far + 1);
                if (near >= 0 && near < owner.Length && owner[near] != 0 && owner[near] != owner[at]) return far;
            }
        return JOINT_HALF + 1;
    }

    /// <summary>Lets the joints cool down.</summary>
    /// <param name="since">Seconds since they began to glow.</param>
    void CoolJoints(float since)
    {
        float k = since / COOLING;
        joints.Enabled = k < 1;
        foreach (var (from, tint) in HEAT)
            if (k >= from) joints.Color = tint;
    }
}
