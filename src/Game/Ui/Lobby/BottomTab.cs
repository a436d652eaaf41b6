namespace Thornvale.Game.Ui.Lobby;

/// <summary>The row of buttons at the bottom, and their pages, of which at most one is open.</summary>
public sealed class BottomTab : Component
{
    public sealed class BottomTabButton
    {
        public eTabMenuType type;
        public Rect trRoot = null!;

        /// <summary>The two looks; the second is shown while the button's page is open.</summary>
        public SceneObject? goDeaAtive, goActive;
    }

    const float SelectorTime = .3f;

    /// <summary>The pages that have been needed so far.</summary>
    readonly List<TabContentBase> tabContents = [];

    eTabMenuType _selectTab = eTabMenuType.NONE;

    // Set by the template.
    public SceneObject trPages = null!;
    public Rect bar = null!;
    public Rect? selector;
    public SceneObject goSelectBg = null!;
    public List<BottomTabButton> listTabButton = null!;
    public SceneObject goBlockPannel = null!;

    public eTabMenuType SelectedTab => _selectTab;

    /// <summary>Of the row of buttons, in view units.</summary>
    public float Height => bar.Height;

    /// <summary>Same as pressing the button: opens the page, or closes it if it is open.</summary>
    public void SelectTab(eTabMenuType type)
    {
        if (GetTabButton(type) is not { } pressed) return;
        MoveSelector(pressed);
        if (_selectTab == type)
        {
            ResetTab();
            return;
        }
        OpenTab(type);
        ShowChosen(pressed);
    }

    public void ResetTab()
    {
        CloseAllTab();
        ShowChosen(null);
    }

    /// <summary>Does not change the look of the buttons.</summary>
    public void CloseAllTab()
    {
        _selectTab = eTabMenuType.NONE;
        goSelectBg.SetActive(false);
        foreach (var content in tabContents) content.Close();
        PowerSaveSystem.SelectedTab = _selectTab;
    }

    /// <inheritdoc cref="CloseAllTab"/>
    public void OpenTab(eTabMenuType type)
    {
        CloseAllTab();
        _selectTab = type;
        goSelectBg.SetActive(true);
        if (TabContentAttribute.Pages.ContainsKey(type))
        {
            var page = GetPage(type);
            page.Object.SetLast();
            page.Open();
        }
        SoundManager.PlayClick();
        PowerSaveSystem.SelectedTab = _selectTab;
    }

    /// <summary>The page of a class, open or closed. Null if no page of this bar has that class.</summary>
    public T? GetTab<T>() where T : class
    {
        foreach (var (type, page) in TabContentAttribute.Pages)
            if (page.IsAssignableTo(typeof(T)) && GetTabButton(type) is not null) return GetPage(type) as T;
        return null;
    }

    /// <summary>Builds the page on first use.</summary>
    public TabContentBase GetPage(eTabMenuType type)
    {
        if (tabContents.Find(content => content.Type == type) is { } known) return known;

        var pageClass = TabContentAttribute.Pages[type];
        var page = Templates.Build(pageClass.Name, trPages, isActive: false).Get<TabContentBase>()!;
        page.type = type;
        tabContents.Add(page);
        return page;
    }

    /// <summary>Replaces a page whose template has changed.</summary>
    /// <returns>Null for any other screen.</returns>
    public SceneObject? Reopen(SceneObject screen)
    {
        if (tabContents.Find(content => content.Object == screen) is not { Type: var type } page) return null;
        page.Close();
        tabContents.Remove(page);
        screen.DestroyNow();
        if (_selectTab == type) OpenTab(type);
        return GetPage(type).Object;
    }

    public BottomTabButton? GetTabButton(eTabMenuType type)
    {
        foreach (var button in listTabButton)
            if (button.type == type) return button;
        return null;
    }

    /// <summary>Blocks input to the buttons.</summary>
    public void SetBlock(bool active) => goBlockPannel.SetActive(active);

    void ShowChosen(BottomTabButton? chosen)
    {
        foreach (var button in listTabButton)
        {
            button.goDeaAtive?.SetActive(button != chosen);
            button.goActive?.SetActive(button == chosen);
        }
    }

    void MoveSelector(BottomTabButton tab)
    {
        if (selector is null) return;
        Tweens.KillOf(selector);
        // While hidden the selector jumps, instead of sliding in from the previous button.
        float to = tab.trRoot.AnchoredPosition.X, from = selector.Object.IsActive ? selector.AnchoredPosition.X : to;
        SetX(selector, from);
        Tweens.Number(selector, from, to, SelectorTime, SetX).Ease(Ease.OutQuint).RealTime();
    }

    static void SetX(Rect mark, float x) => mark.AnchoredPosition = mark.AnchoredPosition with { X = x };
}
