namespace Tarnwel;

/// <summary>
/// Changes the colours of some sheets, or of a template that many share. Edits are seen at once, and kept only when they are
/// saved.
/// </summary>
public sealed partial class ForgeFilters(BackdropForge forge, ForgeData data, UiObject host)
{
    /// <summary>Seconds that the knobs rest before the pictures are painted again.</summary>
    const double REST = 0.12;

    /// <summary>The filters at one moment, to be put back later.</summary>
    [Serializable]
    public sealed class Snap
    {
        public List<ForgeData.SheetFilter> sheets = [];
        public List<ForgeData.Template> templates = [];
    }

    /// <summary>Names of the sheets whose colours the window changes.</summary>
    readonly List<string> targets = [];

    /// <summary>The filter that the knobs change: the template's own, or a copy for all targets.</summary>
    ForgeData.Filter edit;

    /// <summary>Name of the targets' template; null while they have a filter of their own.</summary>
    string template;

    /// <summary>
    /// saved: the filters as they were last saved; null while the window is closed. edited: those with the unsaved edits, kept
    /// here while the saved ones are shown for comparison.
    /// </summary>
    string saved, edited;

    /// <summary>
    /// dirty: whether something isn't saved. showOn: false while the saved filters are shown for comparison.
    /// </summary>
    bool dirty, showOn = true;

    /// <summary>True once closing was asked for with unsaved edits. Asked again, the window closes without them.</summary>
    bool armed;

    /// <summary>Time of the last turn of a knob for which the pictures have yet to be painted; −1 for none.</summary>
    double dirtyAt = -1;

    public bool Open => win.Lives();

    /// <summary>Opens the window for some sheets. If it was open, edits that weren't saved are undone.</summary>
    public void Show(IReadOnlyList<string> sheets)
    {
        if (Open) Revert();
        saved = Snapshot();
        (armed, dirty, showOn) = (false, false, true);
        Setup(sheets);
        // Several sheets may have got the first one's look.
        forge.Refilter();
    }

    public void Tick()
    {
        if (dirtyAt < 0 || Time.RealNow - dirtyAt < REST) return;
        dirtyAt = -1;
        forge.Refilter();
    }

    string Snapshot() => Json.Write(new Snap { sheets = data.sheetFilters, templates = data.templates });

    void Restore(string snapshot)
    {
        var was = Json.Read<Snap>(snapshot);
        (data.sheetFilters, data.templates) = (was.sheets, was.templates);
        if (template != null && data.TemplateByName(template) is { } shared) edit = shared.filter;
    }

    /// <summary>
    /// Puts back the filters as they were last saved; returns false if nothing has changed. Even opening the window may have
    /// changed some, and whatever was saved meanwhile has taken the changes into the file.
    /// </summary>
    bool PutBack()
    {
        if (saved == null || !dirty && showOn && Snapshot() == saved) return false;
        Restore(saved);
        data.Save();
        return true;
    }

    void Revert()
    {
        if (PutBack()) forge.Refilter();
        (armed, dirty, showOn, dirtyAt) = (false, false, true, -1);
    }

    /// <summary>Opens the window for some sheets. If they don't share one template, all get the first one's look.</summary>
    void Setup(IReadOnlyList<string> sheets)
    {
        string[] wanted = [.. sheets.Distinct()];
        targets.Clear();
        targets.AddRange(wanted);
        if (targets.Count == 0) return;
        string shared = data.FilterRow(targets[0])?.template;
        bool common = !string.IsNullOrEmpty(shared) && targets.TrueForAll(sheet => data.FilterRow(sheet)?.template == shared);
        template = common && data.TemplateByName(shared) != null ? shared : null;
        if (template != null) edit = data.TemplateByName(template).filter;
        else
        {
            edit = data.FilterOf(targets[0])?.Copy() ?? new();
            Assign();
        }
        Build();
    }

    /// <summary>Gives every target its own copy of the filter.</summary>
    void Assign()
    {
        foreach (string sheet in targets)
        {
            var row = RowOf(sheet);
            (row.template, row.filter) = ("", edit.Copy());
        }
    }

    ForgeData.SheetFilter RowOf(string sheet)
    {
        if (data.FilterRow(sheet) is { } known) return known;
        data.sheetFilters.Add(new() { sheet = sheet });
        return data.sheetFilters[^1];
    }

    /// <summary>Applies a turn of a knob to the targets.</summary>
    void Changed(Action turn)
    {
        SetShow(on: true);
        turn();
        if (template == null) Assign();
        (dirtyAt, dirty, armed) = (Time.RealNow, true, false);
        Paint();
    }

    /// <summary>Shows the edits, or the filters as they were saved.</summary>
    void SetShow(bool on)
    {
        if (on == showOn) return;
        if (!on) edited = Snapshot();
        Restore(on ? edited : saved);
        (showOn, dirtyAt) = (on, -1);
        forge.Refilter();
        Paint();
    }

    void Save()
    {
        SetShow(on: true);
        data.sheetFilters.RemoveAll(static row => row.template == "" && row.filter is null or { Plain: true });
        data.Save();
        saved = Snapshot();
        (armed, dirty) = (false, false);
        Paint();
    }

    void Reset()
    {
        SetShow(on: true);
        UndoTemplateEdits();
        data.sheetFilters.RemoveAll(row => targets.Contains(row.sheet));
        Redone();
    }

    /// <summary>Shows targets that were changed all at once. Saving is left to the developer.</summary>
    void Redone()
    {
        forge.Refilter();
        Setup([.. targets]);
        (armed, dirty) = (false, true);
        Paint();
    }

    void AskTemplate() => forge.AskText("Имя шаблона", template ?? "", text =>
    {
        if (text.Trim() is not { Length: > 0 } name) return;
        SetShow(on: true);
        var look = edit.Copy();
        if (name != template) UndoTemplateEdits();
        if (data.TemplateByName(name) is { } known) known.filter = look;
        else data.templates.Add(new() { name = name, filter = look });
        Link(name);
        SaveAndShow();
    });

    /// <summary>
    /// Called when the targets are about to leave their template: takes back what wasn't saved, or the next save would give those
    /// edits to the template's other sheets.
    /// </summary>
    void UndoTemplateEdits()
    {
        if (template != null) Restore(saved);
    }

    void Link(string name)
    {
        foreach (string sheet in targets) RowOf(sheet).template = name;
    }

    void ApplyTemplate(string name)
    {
        SetShow(on: true);
        if (name != template) UndoTemplateEdits();
        Link(name);
        Redone();
    }

    /// <summary>Deletes a template. Its sheets keep their look.</summary>
    void DeleteTemplate(string name)
    {
        SetShow(on: true);
        data.TakeChanges();
        if (data.TemplateByName(name) is not { } gone) return;
        foreach (var row in data.sheetFilters)
            if (row.template == name) (row.template, row.filter) = ("", gone.filter.Copy());
        data.templates.RemoveAll(other => other.name == name);
        SaveAndShow();
    }

    void SaveAndShow()
    {
        Save();
        forge.Refilter();
        Setup([.. targets]);
        Paint();
    }

    /// <summary>Closes the window. With unsaved edits it has to be asked for twice.</summary>
    void AskClose()
    {
        if (dirty && !armed)
        {
            armed = true;
            Paint();
            return;
        }
        Close();
    }

    void Close()
    {
        Revert();
        win.Discard();
        saved = null;
        framesOff = forge.Scene.HideFrames = false;
    }

    /// <summary>
    /// Called when a sheet has been deleted: closes the window if it shows that sheet. A window for others stays open, and no
    /// longer brings the sheet's filter back when it closes.
    /// </summary>
    public void Forget(string sheet)
    {
        if (!Open) return;
        if (targets.Contains(sheet))
        {
            Close();
            return;
        }
        SetShow(on: true);
        var kept = Json.Read<Snap>(saved);
        kept.sheets.RemoveAll(row => row.sheet == sheet);
        saved = Json.Write(kept);
    }

    /// <summary>
    /// Called when a save takes over what another copy of the game has changed: that stays when older filters are put back here.
    /// </summary>
    public void TakeChanges(ForgeData theirs, ForgeData before)
    {
        (saved, edited) = (Joined(saved), Joined(edited));
        // The other copy may have deleted the template that the knobs change.
        if (Open && template != null && data.TemplateByName(template) == null) Setup([.. targets]);

        string Joined(string snapshot)
        {
            if (snapshot == null) return null;
            var was = Json.Read<Snap>(snapshot);
            ForgeData.JoinFilters(was.sheets, was.templates, theirs, before);
            return Json.Write(was);
        }
    }

    /// <summary>Called when the designer ends: what an open window hasn't saved is lost.</summary>
    public void Drop() => PutBack();
}
