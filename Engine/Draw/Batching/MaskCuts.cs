using Silk.NET.OpenGL;

namespace Tarnwel.Engine;

/// <summary>
/// The masks of one view. Those that act on a renderer are drawn into the stencil buffer just before it, all with one new number:
/// pixels with that number are inside, all others outside.
/// </summary>
sealed class MaskCuts
{
    /// <summary>Maximum number of masks in a view: each has one bit of a ulong.</summary>
    const int MOST = 64;

    /// <summary>The highest number that a pixel of the stencil buffer can hold.</summary>
    const int LAST_NUMBER = 255;

    static readonly Material cut = new("Cut", Shader.OfEngine("Cut"));

    readonly List<SpriteMask> masks = [];
    readonly Corners corners = new();
    readonly QuadBuffer buffer = new();

    /// <summary>The masks that were drawn last, a bit for each.</summary>
    ulong drawn;

    /// <summary>The number that the stencil buffer holds in their pixels; 0 before the view's first masks.</summary>
    int number;

    /// <summary>Whether the corners of the view's masks are in the buffer, and whether the stencil test is on.</summary>
    bool sent, on;

    public bool Any => masks.Count > 0;

    /// <summary>Collects the masks that a view sees.</summary>
    public void Find(in ViewSnapshot sight)
    {
        masks.Clear();
        corners.Clear();
        (drawn, number, sent) = (0, 0, false);
        foreach (var mask in SpriteMask.Acting)
            if (masks.Count < MOST && mask.Sprite is { gone: false, Texture.gone: false } && sight.SeesLayer(mask.Object.Layer))
            {
                masks.Add(mask);
                mask.AddTo(corners, sight);
            }
    }

    /// <summary>One bit for each mask that acts on something of this rank, which is its sorting layer and order.</summary>
    public ulong Acting(uint rank)
    {
        ulong set = 0;
        for (int i = 0; i < masks.Count; i++)
            if (masks[i].ActsOn(rank)) set |= 1ul << i;
        return set;
    }

    /// <summary>From now on only what lies inside or outside of these masks is drawn.</summary>
    public void Apply(Masking masking, ulong set)
    {
        var gl = Gl.Api;
        if (masking == Masking.None)
        {
            if (on) gl.Disable(EnableCap.StencilTest);
            on = false;
            return;
        }
        if (!on) gl.Enable(EnableCap.StencilTest);
        on = true;
        if (set != drawn || number == 0) Draw(set);
        gl.StencilFunc(masking == Masking.Inside ? StencilFunction.Equal : StencilFunction.Notequal, number, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
    }

    void Draw(ulong set)
    {
        var gl = Gl.Api;
        if (number is 0 or LAST_NUMBER)
        {
            gl.ClearStencil(0);
            gl.Clear(ClearBufferMask.StencilBufferBit);
            number = 0;
        }
        (drawn, number) = (set, number + 1);
        if (set == 0) return;
        if (!sent) buffer.Send(corners.All);
        sent = true;
        gl.StencilFunc(StencilFunction.Always, number, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.ColorMask(false, false, false, false);
        for (ulong left = set; left != 0; left &= left - 1)
        {
            int i = BitOperations.TrailingZeroCount(left);
            var sprite = masks[i].Sprite!;
            var from = sprite.OnPages(out _, out _) ? PictureFrom.SmoothPages : PictureFrom.Texture;
            cut.Use(pass: 0, from, sprite.Texture).PutAt(Matrix4x4.Identity);
            buffer.Draw(i * 4, 4);
        }
        gl.ColorMask(true, true, true, true);
    }
}
