namespace Tarnwel;

// The size of a creature, measured on its pictures. Others ask often, so it is measured once.
public abstract partial class Enemy
{
    /// <summary>The pictures that <see cref="Build"/> gave the creature.</summary>
    Sprite[] walkSheet;

    /// <summary>Values of Size, and of Width, which is −1 until it is measured.</summary>
    float area, width = -1;

    /// <summary>The sheet and direction for which <see cref="Front"/> was last measured, and its value then.</summary>
    Sprite[] frontOf;
    bool frontRight;
    float frontAt;

    /// <summary>Area of the picture's whole frame in pixels, with its empty margins. Turrets and gunners choose targets by it.</summary>
    public virtual float Size => area;

    /// <summary>Width of the body in pixels; twice <see cref="AimHeight"/> while it can't be measured.</summary>
    public float Width
    {
        get
        {
            if (width >= 0) return width;
            float measured = MeasureWidth();
            return measured <= 0 ? 2 * AimHeight : width = measured;
        }
    }

    /// <summary>Measures the body's width in pixels. Called until it returns more than 0, which is then kept.</summary>
    protected virtual float MeasureWidth() => InkWidth(walkSheet);

    /// <summary>Pixels from the creature's middle to the front end of its body.</summary>
    protected virtual float Front
    {
        get
        {
            if (Pictures == frontOf && FacesRight == frontRight) return frontAt;
            (frontOf, frontRight) = (Pictures, FacesRight);
            return frontAt = InkAhead(Pictures, FacesRight);
        }
    }

    public static float FrameArea(Sprite[] sheet) => sheet is [{ } first, ..] && first.Lives() ? first.Rect.W * first.Rect.H : 0;

    /// <summary>The rectangle that a picture covers when its pivot stands at a place.</summary>
    public static Rect FrameBox(Sprite sprite, Vector2 at)
    {
        if (!sprite.Lives()) return new(at.X, at.Y, 0, 0);
        return new(at.X - sprite.PivotPixels.X, at.Y - sprite.PivotPixels.Y, sprite.Rect.W, sprite.Rect.H);
    }

    /// <summary>Pixels that a picture's ink reaches from its foot point, to the right or to the left.</summary>
    public static float InkAhead(Sprite sprite, bool right)
    {
        if (!sprite.Lives()) return 0;
        float foot = sprite.PivotPixels.X;
        var ink = Tex.InkX(sprite);
        if (ink == Tex.NoInk) return right ? sprite.Rect.W - foot : foot;
        return right ? ink.Last + 1 - foot : foot - ink.First;
    }

    /// <summary>Like that of one picture, but the most that any frame of the sheet reaches.</summary>
    public static float InkAhead(Sprite[] sheet, bool right)
    {
        float most = 0;
        foreach (var frame in sheet ?? []) most = Math.Max(most, InkAhead(frame, right));
        return most;
    }

    public static float InkWidth(Sprite[] sheet) => InkAhead(sheet, right: true) + InkAhead(sheet, right: false);
}
