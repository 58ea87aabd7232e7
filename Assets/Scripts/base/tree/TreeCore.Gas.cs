namespace Tarnwel;

// The tree's oxygen stands in the dome as blue gas. A dry tree has less of it.
public partial class TreeCore
{
    /// <summary>Frames of the gas's animation per second.</summary>
    const float GAS_FPS = 7;

    /// <summary>Level of the gas, 0 to 1, from which on the dome counts as full.</summary>
    const float GAS_FULL = 0.999f;

    /// <summary>How full a watered tree's dome is, 0 to 1.</summary>
    float gasFill;

    /// <summary>
    /// Share of the gas that the tree's thirst leaves. Unlike what its name says, it is 1 for a watered tree and 0 for a dry one.
    /// </summary>
    float gasDry = 1;

    /// <summary>Seconds on the clock of the gas's animation.</summary>
    float gasT;

    /// <summary>The picture of a dome that isn't full, and what it shows: frame, row of the surface from above, dome level.</summary>
    Texture gasLowTex;
    Sprite gasLowSpr;
    (int Frame, int Top, int Level) gasLowKey;

    /// <summary>Seconds in which an empty dome fills, or a full one empties without being replaced by a larger one.</summary>
    static float GasTime => Math.Max(0.1f, Cfg.gasFill);

    /// <summary>Grams of energy per second that the store of a wholly dry tree loses.</summary>
    static float LeakRate => Math.Max(0, Cfg.witherLeak);

    /// <summary>Dryness, 0 to 1, at which the store loses as much as it gains; 1 if nothing leaks.</summary>
    float RollbackWither
    {
        get
        {
            float fill = Capacity / FillTime;
            return fill <= 0 || LeakRate <= 0 ? 1 : fill / (fill + LeakRate);
        }
    }

    /// <summary>The value that gasDry approaches.</summary>
    float GasDryWanted
    {
        get
        {
            float last = RollbackWither, first = last * Math.Clamp(Cfg.witherGas, 0, 0.95f);
            return Wither <= first ? 1 : Wither >= last ? 0 : 1 - Maths.Smooth(first, last, Wither);
        }
    }

    void Gas(float dt)
    {
        if (!gasSr.Lives()) return;
        gasDry = Maths.Toward(gasDry, GasDryWanted, dt / GasTime);
        // The last fifth of a dome that comes down holds no gas any more.
        bool down = At == Stage.Opening && domeGrow < 0.2f;
        if (down || DomeLevel < 1) gasFill = 0;
        bool building = OwnStage == Stage.Building, full = Level > 0 && DomeLevel > 0 && !down && !Exhaled && !building;
        gasFill = Maths.Toward(gasFill, full ? 1 : 0, dt / (building ? Math.Max(0.1f, Cfg.gasFade) : GasTime));
        gasSr.Enabled = gasFill > 0;
        if (!gasSr.Enabled) return;
        gasT += dt;
        float level = Ease.Smooth(gasFill) * gasDry;
        gasSr.Sprite = GasSprite(level);
        gasSr.Enabled = gasSr.Sprite.Lives();
        gasSr.Object.LocalPosition = domeSr.Object.LocalPosition;
    }

    Sprite GasSprite(float level)
    {
        if (level <= 0 || Tex.Maybe(TreeSheets.Gas[DomeLevel]) is not { } sheet) return null;
        int frame = (int)(gasT * GAS_FPS) % sheet.Length;
        return level >= GAS_FULL ? sheet[frame] : GasLowSprite(sheet, frame, level);
    }

    /// <summary>
    /// Returns the picture of gas with a surface. It is painted again only when something about it has changed and is seen.
    /// </summary>
    Sprite GasLowSprite(Sprite[] sheet, int frame, float level)
    {
        int w = Maths.RoundInt(sheet[0].Rect.W), h = Maths.RoundInt(sheet[0].Rect.H);
        int top = Maths.RoundInt(h - 1 - Maths.Clamp01(level) * (h - 2));
        if (!gasLowTex.Lives() || gasLowTex.Width != w || gasLowTex.Height != h) MakeGasLow(w, h, sheet[0].Pivot);
        var key = (frame, top, DomeLevel);
        if (key == gasLowKey || !Painter.Worth(gasSr.Bounds)) return gasLowSpr;
        gasLowKey = key;
        DomeGas.Paint(gasLowTex.Pixels, sheet[frame], w, h, top, frame / (float)sheet.Length);
        gasLowTex.Apply();
        return gasLowSpr;
    }

    void MakeGasLow(int w, int h, Vector2 pivot)
    {
        gasLowSpr.Discard();
        gasLowTex.Discard();
        gasLowTex = new Texture(w, h) { Name = "dome_gas_low" };
        gasLowSpr = Sprite.Whole(gasLowTex, pivot);
        gasLowKey = default;
    }
}
