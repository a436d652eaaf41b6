"""The source of every SVG file under content. See README.md."""
