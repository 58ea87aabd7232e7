using System.Reflection;

namespace Tarnwel;

public sealed partial class SettingsMenu
{
    /// <summary>
    /// The rows of a list of creatures. When the list itself changes, the page is built again; the seconds between a
    /// creature's appearances are edited in place.
    /// </summary>
    /// <param name="usual">The built-in list, with which entries are compared.</param>
    /// <param name="atLaunch">
    /// The list from before the settings were first opened in this run. The undo button brings it back.
    /// </param>
    sealed class CreatureListEdit(
        SettingsMenu menu, FieldInfo f, ParamAttribute p, object values, float[] usual, float[] atLaunch)
    {
        const float LIST_ROW_H = 34, BUTTON_W = 28, BUTTON_H = 26;
        const string ICON_REMOVE = "\uE1B2";

        readonly RowGeo geo = menu.geo;

        /// <summary>Numbers in the list for each creature: its kind, and where there are two, its seconds.</summary>
        readonly int stride = CreatureList.Stride(f);

        /// <summary>The seconds that a new creature gets.</summary>
        readonly float fresh = f.GetCustomAttribute<CreatureAttribute>().Every;

        /// <summary>Numbers of the creatures in the list. An open palette looks here for what can't be chosen.</summary>
        readonly HashSet<int> taken = [];

        UiObject undo;

        /// <summary>The list as it is set now.</summary>
        float[] Live => (float[])f.GetValue(values) ?? [];
        int Count => CreatureList.Count(Live, stride);

        public float Build(UiObject parent, float y)
        {
            int count = Count;
            for (int i = 0; i <= count; i++, y -= LIST_ROW_H)
            {
                var row = Panel(parent, i == 0 ? f.Name : $"{f.Name}#{i}", CLEAR);
                Fill(row, TOP_LEFT, Vector2.One, new(0, y - LIST_ROW_H), new(0, y));
                Fill(Panel(row, "line", LINE), Vector2.Zero, new(1, 0), Vector2.Zero, new(0, 1));
                if (i == 0)
                {
                    menu.rowOf.TryAdd(f, row);
                    menu.FavRow(row, f);
                }
                if (i < count) AddEntry(row, i);
                else AddLast(row);
            }
            return y;
        }

        void AddEntry(UiObject row, int k)
        {
            var tint = Panel(row, "tint", CLEAR).Get<Image>();
            Fill(tint, Vector2.Zero, Vector2.One, new(CHANGED_INSET, 0), Vector2.Zero);
            tint.Box.Index = 0;
            var title = Label(row, $"Место {k + 1}", 15, TEXT, TextAlign.Left);
            At(title, LEFT, LEFT, new(TEXT_LEFT, geo.CtlY), new(geo.TitleW, 20));
            var top = new RowTop(row, tint, title, LIST_ROW_H);
            top.Paint(Changed(k));

            menu.CreaturePick(row, geo, () => k < Count ? CreatureList.KindAt(Live, k, stride) : 0,
                v => Set(CreatureList.Put(Live, k, Maths.RoundInt(v), stride)), none: false, ReadTaken);
            if (stride > 1) AddInterval(row, k, top);
            var remove = SmallButton(row, ICON_REMOVE, () => Set(CreatureList.Drop(Live, k, stride)));
            IconFace(remove);
            At(remove, geo.CtlAnchor, geo.CtlAnchor, new(geo.ResetX, geo.ResetY), new(BUTTON_W, BUTTON_H));
        }

        void AddInterval(UiObject row, int k, RowTop top)
        {
            TextField input = null;
            input = menu.NumberCell(row, "every", CreatureList.EveryAt(Live, k), geo.CtlAnchor, geo.NumX, geo.NumW,
                direction => Every(Stepped(p, CreatureList.EveryAt(Live, k), direction)), () => Every(fresh));
            input.Ended += text => Take(input, text, CreatureList.EveryAt(Live, k), Every);
            menu.UnitLabel(row, p.Unit, geo.CtlAnchor, geo.UnitX);

            void Every(float v)
            {
                v = Math.Clamp(v, p.Min, p.Max);
                f.SetValue(values, CreatureList.SetEvery(Live, k, v));
                input.SetSilently(Fmt(v));
                top.Paint(Changed(k));
                Mark();
            }
        }

        /// <summary>
        /// Adds the last row: a button that adds a creature, the usual list in words, and a button that takes all edits back.
        /// </summary>
        void AddLast(UiObject row)
        {
            UiObject add = null;
            add = SmallButton(row, "", () =>
                menu.CreaturePalette(add, current: -1, none: false, ReadTaken(),
                    n => Set(CreatureList.Put(Live, Count, n, stride, fresh))));
            At(add, LEFT, LEFT, new(TEXT_LEFT, geo.CtlY), new(BUTTON_W, BUTTON_H));
            var icon = new UiObject("pickIcon", add);
            Fill(icon, Vector2.Zero, Vector2.One, new(4, 3), new(-4, -3));
            CheatIcons.CreaturePick(icon, TEXT);

            string list = CreatureList.Text(usual, stride, p.Unit ?? "");
            var line = Label(row, "по умолчанию " + list, 8, MUTED, TextAlign.Left);
            At(line, geo.CtlAnchor, LEFT, new(geo.CtlLeft, geo.CtlY), new(geo.ResetX - geo.CtlLeft - 8, 14));
            line.Wraps = true;
            undo = menu.UndoButton(row, () => Set([.. atLaunch ?? []]));
            undo.Active = !CreatureList.Same(Live, atLaunch);
        }

        HashSet<int> ReadTaken()
        {
            taken.Clear();
            for (int i = 0; i < Count; i++) taken.Add(CreatureList.KindAt(Live, i, stride));
            return taken;
        }

        /// <summary>Whether an entry differs from the one in the usual list.</summary>
        bool Changed(int entry)
        {
            if (entry >= CreatureList.Count(usual, stride)) return true;
            if (CreatureList.KindAt(Live, entry, stride) != CreatureList.KindAt(usual, entry, stride)) return true;
            return stride > 1 && !Maths.Near(CreatureList.EveryAt(Live, entry), CreatureList.EveryAt(usual, entry));
        }

        void Set(float[] list)
        {
            f.SetValue(values, list);
            ReadTaken();
            Mark();
            // Rebuild would also close a palette that is pinned.
            var palette = menu.optShade;
            menu.optShade = null;
            menu.Rebuild();
            menu.optShade = palette.Alive();
        }

        void Mark()
        {
            menu.Edited();
            if (undo.Lives()) undo.Active = !CreatureList.Same(Live, atLaunch);
        }
    }
}
