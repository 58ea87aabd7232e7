using System.Reflection;

namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>
    /// Lays out one section's rows under their headings. A group opens at the first of its values that is shown on the tab,
    /// and what lies under a folded heading gets no row.
    /// </summary>
    sealed class SectionRows
    {
        /// <summary>Titles of two of the headings that have more than rows under them.</summary>
        const string BLINKER = "Мигалка", SCREENS = "Размер окошек по экрану";

        readonly SettingsMenu menu;
        readonly UiObject page;
        readonly FieldInfo section;
        readonly Type type;

        /// <summary>The section's live values, the usual ones, and those from before the first look into the settings.</summary>
        readonly object values, defaults, launched;
        readonly string biome, nest;
        readonly bool nestShut;

        /// <summary>The headings that a nested section shows for its groups; null for any other section.</summary>
        readonly Dictionary<GroupAttribute, GroupAttribute> names;

        /// <summary>Values of other sections that are shown on this page too.</summary>
        readonly List<Mirror> mirrors;

        /// <summary>The names of the groups that are done, with their rows from other sections unless they are folded.</summary>
        readonly HashSet<string> placed = [];

        /// <summary>A group that has begun but has no heading yet: it waits for its first value that is shown.</summary>
        GroupAttribute pending;

        /// <summary>The headings that the next row stands under.</summary>
        UiObject topHead, subHead;

        /// <summary>Title of topHead.</summary>
        string top;

        /// <summary>topShut: topHead is folded. hiding: the last value had no row because of a fold.</summary>
        bool topShut, hiding;

        /// <summary>The group that is being filled, by the name under which values of other sections join it.</summary>
        string filling;
        float y;

        /// <param name="biome">
        /// The open tab's biome, where tabs show [Biome] values; null on the other tabs, and in a section with biome boxes.
        /// </param>
        /// <param name="nest">The heading of a section that is shown on another's page.</param>
        public SectionRows(
            SettingsMenu menu, FieldInfo section, string biome,
            string nest = null, UiObject nestHead = null, bool nestShut = false)
        {
            (this.menu, this.section, this.biome, page) = (menu, section, biome, menu.scrollContent);
            (this.nest, this.nestShut, top, topHead, topShut, hiding) = (nest, nestShut, nest, nestHead, nestShut, nestShut);
            type = BiomeSectionAttribute.Numbers(section);
            (values, defaults, launched) =
                (Shown(section, GameConfig.I), Shown(section, Defaults), Shown(section, menu.Launched));
            names = nest == null ? null : NestedGroups(type);
            mirrors = biome == null ? MirrorsInto(section) : [];
        }

        public float Lay(float from)
        {
            y = from;
            int first = page.Children.Count;
            menu.HintSection(page, type == typeof(GameConfig.HintCfg));
            foreach (var (field, param) in ConfigFields.Marked<ParamAttribute>(type)) Lay(field, param);
            y = menu.HintGroupEnd(y);
            menu.HintIconsPlace(page);
            menu.hintCut = 0;
            if (mirrors.Count > 0)
            {
                EndGroup(null);
                y = menu.MirrorRows(mirrors, placed, group: null, y, nest, nestShut);
            }
            menu.Gate(type, values, first, page.Children.Count);
            return y;
        }

        void Lay(FieldInfo field, ParamAttribute param)
        {
            var starts = GroupAttribute.Of(field);
            pending = starts ?? pending;
            if (!IsHere(field)) return;

            // A value under no new heading is hidden or shown like the one before it.
            if (pending != null) hiding = !Head(pending, field);
            if (hiding) menu.FoldHide(topShut ? topHead : subHead, field);
            else
            {
                y = menu.ParamRow(page, field, param, values, defaults, launched, y);
                menu.MirrorLinks(page, field, menu.sectionIndex);
            }
            pending = null;
        }

        /// <summary>Whether a value has a row of its own on the open tab.</summary>
        bool IsHere(FieldInfo f)
        {
            if (RangePair.FromOf(f) != null) return false;
            if (OpenTab(section) is { } tab && TabAttribute.Of(f) != tab) return false;
            if (f.GetCustomAttribute<BiomeAttribute>()?.Key != biome) return false;
            return OnSectionTab(section, f) && !(type == typeof(GameConfig.EnemyCfg) && IsUnitParam(f));
        }

        /// <summary>
        /// Adds a group's heading, and the one above it if that is missing; returns false if one of them is folded.
        /// </summary>
        bool Head(GroupAttribute group, FieldInfo field)
        {
            if (mirrors.Count > 0) EndGroup(MirrorName(group));
            y = menu.HintGroupEnd(y);
            group = names?[group] ?? group;

            if (group.Level == 1) PutTop(group.Title);
            else if (!string.IsNullOrEmpty(group.Parent) && (group.Parent != top || topHead == null))
            {
                PutTop(group.Parent);
                if (!topShut) BoardsUnderParent(group);
            }
            if (topShut || group.Level > 1 && !PutSub(group.Title)) return false;

            menu.HintIcons(page, field, y);
            if (group.Title == SCREENS) y = menu.ScreenTryRow(page, y);
            if (!string.IsNullOrEmpty(group.Note)) y = menu.NoteRow(page, values, group.Note, y);
            if (group is { Level: 1, Title: SERVICE_GROUP }) y = menu.HotkeyBoard(page, type, values, y);
            return true;
        }

        void PutTop(string title)
        {
            top = title;
            y = menu.FoldRow(page, title, y, out topShut);
            topHead = menu.foldLast;
        }

        bool PutSub(string title)
        {
            bool shut = menu.IsFolded(top, title);
            y = menu.SubGroupRow(page, title, y, top, shut);
            subHead = menu.foldLast;
            return !shut;
        }

        void BoardsUnderParent(GroupAttribute group)
        {
            if (group.Parent == BLINKER && type == typeof(GameConfig.HighlightCfg)) y = menu.BlinkSizes(page, y);
            if (group is { Main: true, Parent: SERVICE_GROUP }) y = menu.HotkeyBoard(page, type, values, y);
        }

        /// <summary>Ends a group with those values of other sections that are shown in it too, and begins the next.</summary>
        void EndGroup(string next)
        {
            if (filling != null)
            {
                if (!hiding) y = menu.MirrorRows(mirrors, placed, filling, y, nest: null, nestShut: false);
                placed.Add(filling);
            }
            filling = next;
        }
    }
}
