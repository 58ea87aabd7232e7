/*
 * Turns the running settings into source text. Bake asks two questions in a row, and the second
 * Yes calls BakeNow, which runs its writers one after another, gathers their results into one
 * report and shows it as a note. Once the values are written, TakeAsDefaults copies them over
 * Defaults and the page is rebuilt. BakeOrder replaces the text of a single string constant, and
 * tells of failure through its return value and trouble.
 */
namespace Tarnwel;

// Writes what was set into the game's source, where it becomes what the next build begins with.
public sealed partial class SettingsMenu
{
    const string ICON_BAKE = "\uE0C3";

    static string OrderPath =>
        GameConfig.Root == null ? null : Path.Combine(GameConfig.Root, "Assets", "Scripts", "SettingsOrder.cs");

    /// <summary>Asks twice before the source is written.</summary>
    void Bake() =>
        Ask("Записать в код",
            "Нынешние числа станут заводскими: они уйдут в GameConfig, подобранные стыки — в PartsBaked, " +
            "порядок разделов — в SettingsOrder.",
            "Записать", ICON_BAKE, Tone.Warn, () =>
            Ask("Точно записать в код?",
                "Исходник будет переписан. Отменить это кнопкой нельзя — только правкой файла.",
                "Переписать", ICON_BAKE, Tone.Danger, BakeNow));

    /// <summary>
    /// Writes the values, the joints of units' parts, the sections' order and the sky, and tells how each went. One that fails
    /// doesn't stop the others.
    /// </summary>
    void BakeNow()
    {
        bool values = GameConfig.BakeToSource(out string report);

        bool joints = UnitFit.BakeToSource(out int count, out string trouble);
        // Success with no joints adds nothing to the report; a failure is told even when count is
        // 0.
        if (count > 0 || !joints) report += joints ? $"  Стыков: {count}." : $"  Стыки не записать: {trouble}.";

        bool list = true;
        if (OrderUnbaked)
        {
            list = BakeOrder(out trouble);
            report += list ? "  Порядок разделов записан." : $"  Порядок разделов не записать: {trouble}.";
        }

        bool sky = SkyGradients.BakeToSource(out trouble);
        report += sky ? "  Небо записано." : $"  Небо не записать: {trouble}.";

        Notify(report, values && joints && list && sky ? Tone.Good : Tone.Danger);
        // Only the values decide this: if they failed, Defaults must keep matching the source,
        // while a failed order or sky doesn't hold them back.
        if (!values) return;
        TakeAsDefaults();
        Rebuild();
    }

    /// <summary>Takes the present values as the built-in ones, so that nothing is marked as changed any more.</summary>
    void TakeAsDefaults()
    {
        foreach (var (section, _) in AllSections)
            foreach (var (key, box) in BiomeSectionAttribute.Boxes(section, GameConfig.I))
            {
                if (box == null || BiomeSectionAttribute.Box(section, Defaults, key) is not { } old) continue;
                // An array goes through Ladder.Copy, because one array shared by both objects
                // would let a later edit move the default too.
                foreach (var (field, _) in ConfigFields.Marked<ParamAttribute>(BiomeSectionAttribute.Numbers(section)))
                    field.SetValue(old, field.GetValue(box) is float[] list ? Ladder.Copy(list) : field.GetValue(box));
            }
        UnitFit.SettleConfig();
    }

    bool BakeOrder(out string trouble)
    {
        const string HEAD = "const string BAKED_ORDER = \"", TAIL = "\";", NEXT_LINE = "\" +\n        \"";
        const int IDS_A_LINE = 10;
        trouble = "";
        string path = OrderPath;
        if (path == null || !File.Exists(path))
        {
            trouble = "не найден SettingsOrder";
            return false;
        }
        try
        {
            string text = File.ReadAllText(path);
            int from = text.IndexOf(HEAD, StringComparison.Ordinal) + HEAD.Length;
            // A missing HEAD gives -1 + HEAD.Length, which is below HEAD.Length, so to becomes -1
            // as it does for a missing TAIL.
            int to = from < HEAD.Length ? -1 : text.IndexOf(TAIL, from, StringComparison.Ordinal);
            if (to < 0)
            {
                trouble = "в SettingsOrder не нашлось строки порядка";
                return false;
            }
            if (order.Count != ItemCount) LoadOrder();
            // 23 ids become lines of 10, 10 and 3, each comma inside its quotes. The joins contain
            // no TAIL, so the next bake still finds the constant's true end.
            string lines = string.Join("," + NEXT_LINE, order.Chunk(IDS_A_LINE).Select(ids => string.Join(',', ids)));
            SafeFile.Write(path, text[..from] + lines + text[to..]);
        }
        catch (Exception error)
        {
            trouble = error.Message;
            return false;
        }
        // The compiled constant stays old until the next build, so the running window takes the
        // new order here.
        bakedOrder = string.Join(',', order);
        PaintPencil();
        return true;
    }
}
