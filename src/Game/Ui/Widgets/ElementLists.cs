namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows and hides the elements that a template gives to a class as a list.</summary>
public static class ElementLists
{
    /// <param name="index">An index out of range hides all.</param>
    public static void ShowOnly(this List<SceneObject> elements, int index)
    {
        for (int i = 0; i < elements.Count; i++) elements[i].SetActive(i == index);
    }

    public static void ShowAll(this List<SceneObject> elements, bool isShown)
    {
        foreach (var element in elements) element.SetActive(isShown);
    }
}
