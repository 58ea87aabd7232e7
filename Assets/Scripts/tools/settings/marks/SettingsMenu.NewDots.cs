using System.Reflection;

namespace Tarnwel;

// Green dots beside new values, and beside everything that leads to them.
public sealed partial class SettingsMenu
{
    /// <summary>Side of a dot in the window's units.</summary>
    const float NEW_SIZE = 9;

    [Lasting(Because.ASSET)] static Sprite newDot;

    /// <summary>The dots that stand for several values, on tabs and headings, each with what is new under it.</summary>
    readonly List<(Image Dot, Func<IEnumerable<FieldInfo>> Fresh)> freshMarks = [];

    public static Sprite NewDotSprite => newDot = newDot.Alive() ?? PaintDot();

    static Sprite PaintDot()
    {
        const int SIDE = 32;
        const float RADIUS = SIDE / 2f;
        var picture = Texture.Painted("new", SIDE, SIDE, (x, y) =>
            new Color(1, 1, 1, Maths.Clamp01(RADIUS - Vector2.Distance(new(x + 0.5f, y + 0.5f), new(RADIUS)))), Filtering.Smooth);
        return Sprite.Whole(picture, MIDDLE, pixelsPerUnit: 100);
    }

    /// <param name="pos">Place of the dot's middle, from the parent's upper left corner.</param>
    public static Image NewDot(UiObject parent, Vector2 pos)
    {
        var dot = MenuIcon(parent, NewDotSprite, NEW_ON, TOP_LEFT, pos, NEW_SIZE);
        dot.Object.Name = NEW_DOT;
        return dot;
    }

    /// <summary>Adds a dot if something under it is new, and for as long as that is so. A click on it marks all of that as seen.</summary>
    public void FreshMark(UiObject parent, Vector2 pos, Func<IEnumerable<FieldInfo>> fresh)
    {
        freshMarks.RemoveAll(mark => !mark.Dot.Lives());
        if (fresh == null || !Has(fresh())) return;
        var dot = NewDot(parent, pos);
        freshMarks.Add((dot, fresh));
        SeeAllOnClick(dot, fresh);
    }

    /// <summary>Lets a click on a dot mark all values under it as seen.</summary>
    public void SeeAllOnClick(Image dot, Func<IEnumerable<FieldInfo>> under)
    {
        dot.CatchesPointer = true;
        dot.Object.Add<NewClick>().Init(() =>
        {
            if (!MarkSeen([.. under()])) return;
            SeenChanged();
            Rebuild();
        });
    }

    /// <summary>Called when more values have been seen: dots with nothing new under them fade.</summary>
    public void SeenChanged()
    {
        SaveSeen();
        RefreshSectionMarks();
        foreach (var (dot, fresh) in freshMarks)
            if (dot.Lives() && !Has(fresh())) dot.Object.GetOrAdd<NewFade>();
    }
}
