namespace Tarnwel;

// The red stripe over a frightened robot's face.
public sealed partial class UnitForge
{
    /// <summary>The most pixels of the stripe that are drawn.</summary>
    const int FEAR_DOTS = 32;

    /// <summary>Width in pixels of one of the glowing clouds on the stripe.</summary>
    const float FEAR_CLOUD = 20;

    readonly Image[] fearDots = new Image[FEAR_DOTS], fearGlow = new Image[3];

    /// <summary>Lower left corners of the stripe's pixels, relative to the point where the head is mounted.</summary>
    Vector2[] fearPix = [];

    /// <summary>Ends of the stripe at its middle height, relative to the same point.</summary>
    Vector2 fearLeft, fearRight;

    /// <summary>The face for which the stripe was found; New: from the new sheets.</summary>
    (string Head, string Body, bool New)? fearOf;

    void BuildFear()
    {
        for (int i = 0; i < fearGlow.Length; i++) fearGlow[i] = Dot("fearGlow", Color.White);
        for (int i = 0; i < fearDots.Length; i++) fearDots[i] = Dot("fear", Color.White);
    }

    void PlaceFear()
    {
        bool afraid = mode == Mode.Fear && Kit.Robot;
        if (afraid) FindFear();
        int count = afraid ? Math.Min(fearPix.Length, FEAR_DOTS) : 0;
        var color = Robot.FearPulse((float)Time.RealNow, out float k);
        var head = shape.HeadMount + Raised;
        for (int i = 0; i < FEAR_DOTS; i++)
        {
            fearDots[i].Object.Active = i < count;
            if (i >= count) continue;
            fearDots[i].Color = color;
            (fearDots[i].Box.Place, fearDots[i].Box.Size) = (OnFilm(head + fearPix[i] + new Vector2(0.5f)), filmScale);
        }
        bool clouds = count > 0 && Painter.I?.GlowSprite != null;
        for (int i = 0; i < fearGlow.Length; i++)
        {
            fearGlow[i].Object.Active = clouds;
            if (!clouds) continue;
            (fearGlow[i].Sprite, fearGlow[i].Color) = (Painter.I.GlowSprite, Robot.FearCloud(k));
            fearGlow[i].Box.Place = OnFilm(head + Maths.Lerp(fearLeft, fearRight, 0.2f + 0.3f * i));
            fearGlow[i].Box.Size = FEAR_CLOUD * filmScale;
        }
    }

    void FindFear()
    {
        var wanted = (shape.Head, shape.Body, RobotLook.IsNew);
        if (fearOf == wanted) return;
        fearOf = wanted;
        var head = RobotParts.Heads.Find(head => head.Sheet == shape.Head);
        fearPix = head == null ? [] : RobotLook.FearPixels(RobotLook.FaceOf(head, shape.Body));
        if (fearPix.Length == 0) return;
        float y = fearPix.Average(static p => p.Y) + 0.5f;
        (fearLeft, fearRight) = (new(fearPix.Min(static p => p.X), y), new(fearPix.Max(static p => p.X) + 1, y));
    }
}
