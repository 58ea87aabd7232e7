namespace Tarnwel;

// Any colour: a pad for saturation and value, a strip for the value alone, and a bar of hues.
public sealed partial class ColorField
{
    /// <summary>
    /// Pixels: the pad's size, the strip's width and its gap from the pad, and the height of the hues' bar. PAD has nothing to do
    /// with the pad: it is the margin around all this.
    /// </summary>
    const float PAD_W = 213, PAD_H = 120, VAL_W = 14, VAL_GAP = 6, HUE_H = 18;

    /// <summary>Change of the hue per notch of the wheel, and the greatest hue: 1 would be the first hue again.</summary>
    const float HUE_WHEEL = 0.002f, MOST_HUE = 0.999f;

    /// <summary>Hue, saturation and value of the picked colour, each from 0 to 1.</summary>
    float pickH, pickS, pickV;
    Texture svTex, valTex, hueTex;
    UiObject svDot, valMark, hueMark;

    void MakePads()
    {
        svTex = new(96, 54) { Filter = Filtering.Smooth };
        valTex = new(1, 64) { Filter = Filtering.Smooth };
        const int HUES = 128;
        hueTex = Texture.Painted("hue", HUES, 1, static (x, _) => Maths.FromHsv(x / (HUES - 1f), 1, 1), Filtering.Smooth);
        OwnedAssets.Hold(Object, svTex, valTex, hueTex);

        // All this lies below the ready colours, which take the sheet's upper COMPACT_H pixels.
        var sv = AddPad("sv", svTex, PAD, COMPACT_H, PAD_W, PAD_H, at =>
        {
            (pickS, pickV) = (at.X, at.Y);
            PaintValue();
        });
        var value = AddPad("value", valTex, PAD + PAD_W + VAL_GAP, COMPACT_H, VAL_W, PAD_H, at => pickV = at.Y);
        AddWheel(value, step => pickV = Math.Clamp(Maths.Round(pickV * 255) + step, 0, 255) / 255);
        var hue = AddPad("hue", hueTex, PAD, COMPACT_H + PAD_H + PAD, PAD_W, HUE_H, at => TurnHue(at.X));
        AddWheel(hue, step => TurnHue(pickH + HUE_WHEEL * step));

        svDot = Marker(sv, 6, 6);
        valMark = Marker(value, 18, 3);
        hueMark = Marker(hue, 3, 22);
    }

    UiObject AddPad(string name, Texture picture, float x, float y, float width, float height, Action<Vector2> moved)
    {
        var pad = Put(new UiObject(name, custom), x, y, width, height);
        pad.Add<RawImage>().Texture = picture;
        var hand = pad.Add<ColorPad>();
        hand.Moved = at =>
        {
            moved(at);
            FromPicked();
        };
        hand.Released = () => commit?.Invoke();
        return pad;
    }

    void AddWheel(UiObject pad, Action<int> turned) => pad.Add<PaletteWheel>().Turned = step =>
    {
        turned(step);
        FromPicked();
        commit?.Invoke();
    };

    void TurnHue(float hue)
    {
        pickH = Math.Clamp(hue, 0, MOST_HUE);
        PaintPads();
    }

    void FromPicked() => Apply(Maths.FromHsv(pickH, pickS, pickV));

    static UiObject Marker(UiObject pad, float width, float height)
    {
        var mark = SettingsMenu.Panel(pad, "mark", Color.White);
        mark.Get<Image>().CatchesPointer = false;
        mark.Add<Outline>().Color = Color.Black;
        SettingsMenu.At(mark, Vector2.Zero, new(0.5f), Vector2.Zero, new(width, height));
        return mark;
    }

    void PlaceMarks()
    {
        svDot.Place = new(pickS * PAD_W, pickV * PAD_H);
        valMark.Place = new(VAL_W / 2, pickV * PAD_H);
        hueMark.Place = new(pickH * PAD_W, HUE_H / 2);
    }

    void PaintPads()
    {
        if (!svTex.Lives()) return;
        var pixels = svTex.Pixels;
        for (int y = 0; y < svTex.Height; y++)
            for (int x = 0; x < svTex.Width; x++)
                pixels[y * svTex.Width + x] = Maths.FromHsv(pickH, x / (svTex.Width - 1f), y / (svTex.Height - 1f));
        svTex.Apply();
        PaintValue();
    }

    void PaintValue()
    {
        var pixels = valTex.Pixels;
        for (int y = 0; y < pixels.Length; y++) pixels[y] = Maths.FromHsv(pickH, pickS, y / (pixels.Length - 1f));
        valTex.Apply();
    }
}
