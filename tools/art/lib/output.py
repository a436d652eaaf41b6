"""Collects the files that a drawing module produces. Only build.py writes to disk.

All paths are relative to the content folder and have no extension, such as 'art/items/UI_Pet_Sky_C'.
"""
import sys
from pathlib import Path

CONTENT = Path(__file__).resolve().parents[3] / 'content'

deferred = []    # (module name, path, function that returns the SVG text)
files = {}       # path -> SVG text
inputs = set()   # paths passed to read()


def write(path, text):
    """Adds a finished file. Call it from the module's build()."""
    if path in files:
        raise ValueError(f'{path} is drawn twice')
    files[path] = text


def defer(path, render):
    """Adds a file at import time, as decorators do. It is rendered only when the declaring module is built, not when it is imported."""
    frame = sys._getframe()
    while frame.f_code.co_name not in ('<module>', 'build'):
        frame = frame.f_back
    deferred.append((frame.f_globals['__name__'], path, render))


def read(path):
    """Returns another module's output. The calling module is built again if that file changes in the same run."""
    inputs.add(path)
    return (CONTENT / f'{path}.svg').read_text(encoding='utf-8')
