/*
 * A field's LinkAttribute names two fields of the same values object: the leader it copies and a
 * float toggle that says whether it does so now. LinkFollow carries a leader's new value to its
 * followers, while ChainButton flips the toggle and copies the leader's present value at once.
 * Both read the toggle through Linked.
 */
using System.Reflection;

namespace Tarnwel;

// A value can follow another one of its section.
public sealed partial class SettingsMenu
{
    /// <summary>Hands a newly set value on to all that follow it.</summary>
    void LinkFollow(FieldInfo f, object values, float v)
    {
        foreach (var (follower, link) in ConfigFields.Marked<LinkAttribute>(values.GetType()))
        {
            // A follower with an entry in rowApply changes through it; Rebuild empties that table,
            // so others get the bare field set.
            if (link.Leader != f.Name || !Linked(values, link)) continue;
            if (rowApply.TryGetValue(follower, out var apply)) apply(v);
            else follower.SetValue(values, v);
        }
    }

    /// <summary>
    /// 1 is linked and 0 is not; a missing toggle field, or one that isn't a float, counts as not
    /// linked.
    /// </summary>
    static bool Linked(object values, LinkAttribute link) => values.GetType().GetField(link.Toggle)?.GetValue(values) is > 0.5f;

    /// <summary>Adds the button that makes a value follow its leader; the controls are locked while it does.</summary>
    void ChainButton(UiObject row, RowGeo rg, FieldInfo f, object values, Action<float> apply, params Component[] controls)
    {
        var link = f.GetCustomAttribute<LinkAttribute>();
        var toggle = values.GetType().GetField(link.Toggle);
        // Declared before the call, since the click handler captures the button that SmallButton
        // has yet to return.
        UiObject button = null;
        button = SmallButton(row, "", () =>
        {
            if (toggle == null) return;
            bool on = !Linked(values, link);
            toggle.SetValue(values, on ? 1f : 0f);
            dirty = true;
            // Unlinking skips this, so the follower keeps the last value it copied.
            if (on && values.GetType().GetField(link.Leader)?.GetValue(values) is float leader) apply(leader);
            ShowLinked(button, on, controls);
            RefreshSectionMarks();
        });
        At(button, rg.CtlAnchor, rg.CtlAnchor, new(rg.ChainX, rg.CtlY), new(26));
        IconFace(button);
        ShowLinked(button, Linked(values, link), controls);
    }

    static void ShowLinked(UiObject button, bool linked, Component[] controls)
    {
        const float LOCKED = 0.35f;
        var face = Caption(button);
        (face.FontSize, face.Text, face.Color) = (15, linked ? "\uE102" : "\uE19C", linked ? ACCENT : MUTED);
        foreach (var control in controls)
        {
            if (!control.Lives()) continue;
            var group = control.Object.GetOrAdd<UiGroup>();
            (group.Alpha, group.Interactable, group.CatchesPointer) = (linked ? LOCKED : 1, !linked, !linked);
        }
    }
}
