namespace Tarnwel;

// A sheet's file gets clear pixels at its sides to paint on, or loses them again.
public sealed partial class BackdropForge
{
    /// <summary>Adds clear pixels at a sheet's sides, and opens it in the paint program.</summary>
    public void PadCanvas(string sheet, int left, int right, int top)
    {
        if (!Art.Pad(sheet, left, right, top))
        {
            Note("Холст не расширен: " + sheet);
            return;
        }
        Data.TakeChanges();
        var canvas = Data.CanvasOf(sheet);
        if (canvas == null)
        {
            var grown = ForgeArt.FileSize(sheet);
            canvas = new() { sheet = sheet, w = grown.W - left - right, h = grown.H - top };
            Data.canvases.Add(canvas);
        }
        (canvas.left, canvas.right, canvas.top) = (canvas.left + left, canvas.right + right, canvas.top + top);
        Resized(sheet, (right - left) * 0.5f);
        ForgeArt.OpenInPixelorama([sheet]);
        Note($"{sheet}: холст +{left} слева, +{right} справа, +{top} сверху — открыт в Pixelorama");
    }

    /// <summary>Takes the added pixels away again, but only while the file still has the size that it was given here.</summary>
    public void RevertCanvas(string sheet)
    {
        Data.TakeChanges();
        if (Data.CanvasOf(sheet) is not { } canvas) return;
        var size = ForgeArt.FileSize(sheet);
        if (size != (canvas.w + canvas.left + canvas.right, canvas.h + canvas.top))
        {
            Note($"Холст {sheet} меняли в Pixelorama ({size.W}×{size.H}): вернуть по записи нельзя");
            return;
        }
        if (!Art.Crop(sheet, canvas.left, canvas.right, canvas.top))
        {
            Note("Холст не вернуть: " + sheet);
            return;
        }
        CanvasGone(sheet);
        Note($"{sheet}: холст снова {canvas.w}×{canvas.h}");
    }

    /// <summary>Called when a sheet's file was cut back or deleted: forgets the added pixels and moves its pieces back by them.</summary>
    public void CanvasGone(string sheet)
    {
        float dx = -Data.Grown(sheet);
        Data.canvases.Remove(Data.CanvasOf(sheet));
        Resized(sheet, dx);
    }

    /// <summary>
    /// Looks at the sheets that were grown here, as somebody may have resized or deleted their files since: the game cuts them
    /// at their new size. Without a file, the made picture is seen again, at its old size.
    /// </summary>
    void CheckCanvases()
    {
        Data.TakeChanges();
        string[] grown = [.. Data.canvases.Select(static canvas => canvas.sheet).Where(ForgeArt.Paintable)];
        foreach (string sheet in grown)
        {
            ForgeArt.FitCut(sheet);
            if (!ForgeArt.OnDisk(sheet)) CanvasGone(sheet);
        }
    }

    /// <summary>Called when a sheet has changed its size: moves its pieces by dx, which keeps their old pixels in place.</summary>
    void Resized(string sheet, float dx)
    {
        Scene.Shift(sheet, dx);
        Scene.ForgetHistory();
        Data.Save();
        Scene.Rebuild();
        gallery.Fill();
        gallery.RefreshPreview();
    }
}
