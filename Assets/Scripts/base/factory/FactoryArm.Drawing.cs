namespace Tarnwel;

// The arm's pictures: a port in the wall, a boom of three links that slide out of each other, and a claw with a chunk of ore.
public partial class FactoryArm
{
    /// <summary>Links of the boom.</summary>
    const int LINKS = 3;

    /// <summary>Pixels from the wall inwards to the boom's outer end at rest.</summary>
    const float LINK_REST = 14;

    /// <summary>Half the length of a link in pixels.</summary>
    const float LINK_HALF = 23;

    /// <summary>Pixels from a link's foot, by which its picture is placed, up to its middle line.</summary>
    const float LINK_FOOT = 3;

    /// <summary>Pixels from the last link's middle line down to the top of the claw.</summary>
    const float CLAW_DROP = 2;

    /// <summary>Heights in pixels of the claw's picture, and of a gripped chunk with a gap of one above it.</summary>
    const float CLAW_H = 22, CHUNK_H = 24;

    /// <summary>Pixels from the boom's end down to a gripped chunk.</summary>
    const float GRIP_DROP = 7;

    /// <summary>Place of the port in the wall, from the belt's left end.</summary>
    static readonly Vector2 PORT_AT = new(165, 40);
    static readonly Color SPARK_HOT = new(1, 0.84f, 0.59f), SPARK_WARM = new(1, 0.55f, 0.25f);

    readonly SpriteRenderer[] links = new SpriteRenderer[LINKS];
    SpriteRenderer claw, chunk;
    Sprite[] clawFrames;

    /// <summary>Seconds for which the claw has scraped in all.</summary>
    float sparkT;

    public void Init(Conveyor owner, int ownerBand)
    {
        (belt, band) = (owner, ownerBand);
        var boom = Tex.Frames("factory_arm_boom");
        clawFrames = Tex.Frames("factory_arm_claw");
        chunk = Part(Tex.One("ore_chunk"), 10);
        claw = Part(clawFrames is [var first, ..] ? first : null, 11);
        for (int i = 0; i < LINKS; i++) links[i] = Part(i < boom.Length ? boom[i] : null, 14 - i);
        Part(Tex.One("factory_arm_port"), 15).Object.LocalPosition = PORT_AT;
        Show(on: false);
    }

    SpriteRenderer Part(Sprite sprite, int order) => Object.AddSprite("arm", World.LitMaterial, band + order, sprite);

    void Show(bool on)
    {
        foreach (var link in links) link.Enabled = on;
        claw.Enabled = on;
        chunk.Enabled = false;
    }

    void Apply(Pose pose)
    {
        float x = Maths.Round(pose.X), y = Maths.Round(pose.Axis), way = x - REST;
        for (int i = 0; i < LINKS; i++)
        {
            int sag = i == 0 ? 0 : i == 1 ? pose.Sag1 : pose.Sag2;
            float reach = Maths.Round(LINK_REST + way * (i + 1) / LINKS);
            links[i].Object.LocalPosition = new(reach + BELT_LENGTH + LINK_HALF, y - LINK_FOOT - sag);
        }
        if (clawFrames.Length > 0) claw.Sprite = clawFrames[Math.Clamp(pose.Claw, 0, clawFrames.Length - 1)];
        var hand = new Vector2(x + BELT_LENGTH, y - CLAW_DROP - pose.Sag2);
        claw.Object.LocalPosition = hand - new Vector2(0, CLAW_H);
        chunk.Object.LocalPosition = hand - new Vector2(0, GRIP_DROP + CHUNK_H);
        chunk.Enabled = gripped;
    }

    /// <summary>Draws the sparks that the claw strikes from an empty plate of the belt.</summary>
    /// <param name="x">The claw's x, counted from the factory's wall to the right.</param>
    void DrawSparks(float x)
    {
        // Times per second that the sparks jump or pause, and the height of the belt's plates in pixels.
        const float JUMPS = 20, PLATE_TOP = 30;
        sparkT += Time.Delta;
        int n = (int)(JUMPS * sparkT);
        if (n % 2 != 0 || Painter.I is not { } p) return;
        // The sparks jump to and fro, a few pixels to the left and to the right of the claw.
        var plate = Object.Position + new Vector2(BELT_LENGTH + x, PLATE_TOP);
        var hot = plate + new Vector2(7 * n % 5 - 9, 0);
        p.Rect(hot, Vector2.One, SPARK_HOT, band + 15, unlit: true);
        p.Glow(hot + new Vector2(0.5f, 1), 3, SPARK_WARM.WithAlpha(0.35f), band + 15);
        p.Rect(plate + new Vector2(8 - 3 * n % 4, 1), Vector2.One, SPARK_WARM, band + 15, unlit: true);
    }
}
